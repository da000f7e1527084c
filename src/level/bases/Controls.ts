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

/** A pad or key that the player holds down. */
interface Press {
  /** What this pad steers, whatever the others do. */
  steering?: Steering;
  /** What it has begun; null when that is over, or never began. */
  running: Hooks | null;
  /** Something keeps the player from this move. */
  bBarred: boolean;
  /** It does nothing any more: he has to let go and press again. */
  bSpent: boolean;
}

const MOVES: readonly Move[] = ['left', 'right', 'jump', 'down'];
const orAll = (moves: readonly Move[]) => (moves.length ? moves : MOVES);

/**
 * Stands between the player and the level's movement hooks: every pad and key comes through here. The level's own
 * calls of its hooks don't, so a script can walk a hero whom the player can't.
 *
 * Who still holds an arrow when he has the hero back has to press it anew, and its pad says so.
 */
export class Controls {
  readonly walking: Steering;
  /** For `steer`. The jump pad rises. */
  readonly swimming: Steering;

  private _steering: Steering;
  private _holds = 0;
  private readonly _locked = new Set<Move>();
  private readonly _conditions: { holds: () => unknown; moves: readonly Move[] }[] = [];
  private readonly _presses = new Map<Move, Press>();
  private _firstMove: { start: () => void; onlyStarts: readonly Move[] } | null = null;

  constructor(private readonly _level: mapBase) {
    const level = _level;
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

  /** A script has the stage: the hero stands, and the player has no say until all who hold have called what this gives. */
  hold(): () => void {
    let bHolds = true;
    this._holds++;
    for (const move of MOVES) this._bar(move);
    this._level._role?.stand();
    return () => {
      if (bHolds) this._holds--;
      bHolds = false;
    };
  }

  /** The player can't move the hero at all. */
  get isHeld(): boolean {
    return this.isLocked('left') && this.isLocked('right');
  }

  /** Ends the player's walk and drops his presses until `unlock`. */
  lock(...moves: Move[]): void {
    for (const move of orAll(moves)) this._bar(move);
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
      this._holds > 0 ||
      this._locked.has(move) ||
      this._conditions.some(({ holds, moves }) => moves.includes(move) && holds())
    );
  }

  /** The player holds its pad or key, whether it does anything or not. */
  isPressed(move: Move): boolean {
    return this._presses.has(move);
  }

  /** From now on the pads do something else; without an argument they walk the hero again. */
  steer(steering: Steering = this.walking): void {
    for (const move of MOVES) this._bar(move);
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

  press(move: Move, steering?: Steering): void {
    const press: Press = { steering, running: null, bBarred: this.isBarred(move), bSpent: false };
    this._presses.set(move, press);
    const hooks = this._hooksOf(move, press);
    if (hooks && !this.isLocked(move)) this._begin(move, press, hooks);
  }

  private _hooksOf(move: Move, press: Press): Hooks | undefined {
    return (press.steering ?? this._steering)[move];
  }

  private _begin(move: Move, press: Press, hooks: Hooks): void {
    const first = this._firstMove;
    this._firstMove = null;
    if (first?.onlyStarts.includes(move)) press.bSpent = true;
    else {
      press.running = hooks;
      hooks.begin?.();
    }
    first?.start();
  }

  /** Ends only what the player began: he can't stop a script's walk by letting go. */
  release(move: Move): void {
    const bMoved = this._level._role?.bMoving;
    this._end(move);
    this._presses.delete(move);
    if (bMoved && !this._level._role.bMoving) this._turnBack();
  }

  /** Who still holds the other arrow goes that way again. */
  private _turnBack(): void {
    for (const [move, { running }] of this._presses)
      if (running?.end && this._movesHero(running) && !this.isBarred(move)) running.begin?.();
  }

  /**
   * What the player does ends. If nothing is locked he has to press anew: who was thrown out of a door doesn't run
   * against it again by himself.
   */
  releaseAll(): void {
    for (const move of MOVES) this._end(move);
  }

  private _end(move: Move): void {
    const press = this._presses.get(move);
    const running = press?.running;
    if (press) press.running = null;
    running?.end?.();
  }

  // --- what is held while the player has no say

  /** The player can't use this move now. */
  isBarred(move: Move): boolean {
    return this.isLocked(move) || !!this._level._role?.bHelpless;
  }

  /** He holds a pad that does nothing until he presses it again. */
  isSpent(move: Move): boolean {
    return !!this._presses.get(move)?.bSpent;
  }

  /** Every frame. A pad that is held when it works again has to be pressed anew. */
  follow(move: Move, bPadWorks: boolean): void {
    const press = this._presses.get(move);
    if (!press || press.bSpent) return;
    const bBarred = !bPadWorks || this.isBarred(move);
    if (this._isAtWork(press)) press.bBarred = bBarred;
    else if (bBarred || press.bBarred) this._bar(move);
    else press.bSpent = !press.running && lasts(this._hooksOf(move, press));
  }

  private _bar(move: Move): void {
    this._end(move);
    const press = this._presses.get(move);
    if (!press) return;
    press.bBarred = true;
    press.bSpent ||= lasts(this._hooksOf(move, press));
  }

  /** What he has begun goes on, though he might not begin it now. */
  private _isAtWork({ running }: Press): boolean {
    return !!running && (!this._movesHero(running) || this._level._role?.bMoving);
  }

  private _movesHero(hooks: Hooks): boolean {
    return [this.walking, this.swimming].some((steering) =>
      MOVES.some((move) => steering[move] === hooks),
    );
  }
}

/** For as long as the pad is held. Nobody jumps by a press of long ago. */
const lasts = (hooks: Hooks | undefined): boolean => !!hooks?.end;
