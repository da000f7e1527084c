import type { mapBase } from './mapBase';

/** What a pad or its key asks for. Only swimmers have a pad for `down`. */
export type Move = 'left' | 'right' | 'jump' | 'down';

/** What one pad does when it is pressed, and when it is let go. */
interface Hooks {
  begin?: () => void;
  end?: () => void;
  /** Its key works although an action button has taken the place of the pad. */
  keepsKey?: boolean;
}

/** What the pads do. One that isn't named does nothing. */
export type Steering = Partial<Record<Move, Hooks>>;

const MOVES: readonly Move[] = ['left', 'right', 'jump', 'down'];
const orAll = (moves: readonly Move[]) => (moves.length ? moves : MOVES);

/**
 * Stands between the player and the level's movement hooks: every pad and key comes through here. The level's own
 * calls of its hooks don't, so a script can walk a hero whom the player can't.
 */
export class Controls {
  readonly walking: Steering;
  /** For `steer`. The jump pad rises. */
  readonly swimming: Steering;

  private _steering: Steering;
  private readonly _locked = new Set<Move>();
  private readonly _conditions: { holds: () => unknown; moves: readonly Move[] }[] = [];
  /** Presses that were taken, each with what ends it. */
  private readonly _held = new Map<Move, Hooks>();
  private _firstMove: { start: () => void; onlyStarts: readonly Move[] } | null = null;

  constructor(level: mapBase) {
    this.walking = {
      left: { begin: () => level.leftBegin(), end: () => level.leftEnd() },
      right: { begin: () => level.rightBegin(), end: () => level.rightEnd() },
      jump: { begin: () => level.jump() },
    };
    this.swimming = {
      left: { begin: () => level.leftWatorBegin(), end: () => level.leftWatorEnd() },
      right: { begin: () => level.rightWatorBegin(), end: () => level.rightWatorEnd() },
      jump: { begin: () => level.upBegin(), end: () => level.upEnd() },
      down: { begin: () => level.downBegin(), end: () => level.downEnd() },
    };
    this._steering = this.walking;
  }

  // --- for levels. Where no move is named, all are meant.

  /** Ends the player's walk and drops his presses until `unlock`; after that he has to press again. */
  lock(...moves: Move[]): void {
    for (const move of orAll(moves)) this.release(move);
    this.refuse(...moves);
  }

  /** Like `lock`, but a walk goes on for as long as its pad is held. */
  refuse(...moves: Move[]): void {
    for (const move of orAll(moves)) this._locked.add(move);
  }

  unlock(...moves: Move[]): void {
    for (const move of orAll(moves)) this._locked.delete(move);
  }

  /** Drops presses whenever something is so, whatever is locked and unlocked meanwhile. */
  refuseWhile(holds: () => unknown, ...moves: Move[]): void {
    this._conditions.push({ holds, moves: orAll(moves) });
  }

  isLocked(move: Move): boolean {
    return (
      this._locked.has(move) ||
      this._conditions.some(({ holds, moves }) => moves.includes(move) && holds())
    );
  }

  /** From now on the pads do something else; without an argument they walk the hero again. */
  steer(steering: Steering = this.walking): void {
    this.releaseAll();
    this._steering = steering;
  }

  /** `start` runs once, after the first press that is taken. A first press of `onlyStarts` does nothing else. */
  onFirstMove(start: () => void, { onlyStarts = [] as readonly Move[] } = {}): void {
    this._firstMove = { start, onlyStarts };
  }

  // --- for pads and keys

  keepsKey(move: Move): boolean {
    return !!this._steering[move]?.keepsKey;
  }

  press(move: Move, steering: Steering = this._steering): void {
    const hooks = steering[move];
    if (!hooks || this.isLocked(move)) return;
    const first = this._firstMove;
    this._firstMove = null;
    if (!first?.onlyStarts.includes(move)) {
      this._held.set(move, hooks);
      hooks.begin?.();
    }
    first?.start();
  }

  /** Ends only what the player began: he can't stop a script's walk by letting go. */
  release(move: Move): void {
    const hooks = this._held.get(move);
    this._held.delete(move);
    hooks?.end?.();
  }

  releaseAll(): void {
    for (const move of MOVES) this.release(move);
  }
}
