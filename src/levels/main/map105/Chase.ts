import type { Node } from '@/engine';
import type { Controls, Move } from '@/level/bases/Controls';
import { animate, overlaps, turnTo } from '@/level/kit';

/** Pixels after which the wood repeats itself. */
export const WOOD_WIDTH = 640;

type Side = -1 | 0 | 1;

const SIDES: readonly [Move, Side][] = [
  ['left', -1],
  ['right', 1],
];

/** One of the three of the nightmare. */
export interface Monster {
  node: Node;
  /** What leaps in, and the box with which it catches. */
  figure: Node;
  area: Node;
}

interface Parts {
  nodeRoleTempSpine: Node;
  nodeRoleTempArea: Node;
  nodeLoopAll: Node;
}

/** He runs on the spot while the wood goes by. Running away only keeps a monster at its distance. */
export class Chase {
  /** Who is after him; between two monsters he stands. */
  private _curMonster: Monster | null = null;
  /** -1 left, 1 right: the pad that is held. It counts from the moment when a monster comes. */
  private roleTempState: Side = 0;
  private readonly _pressed = new Set<Move>();

  constructor(private readonly _parts: Parts) {}

  /** Who went to bed with a pad held runs on in his dream. Letting go of either stops him. */
  steerBy(controls: Controls): void {
    for (const [move, side] of SIDES) {
      const bPressed = controls.isPressed(move);
      if (bPressed === this._pressed.has(move)) continue;
      if (bPressed) this._pressed.add(move);
      else this._pressed.delete(move);
      this._turn(bPressed ? side : 0);
    }
  }

  reset(): void {
    this._parts.nodeLoopAll.x = 0;
    turnTo(this._parts.nodeRoleTempSpine, 1);
    this.stop();
  }

  begin(monster: Monster): void {
    this._curMonster = monster;
    this._turn(this.roleTempState);
  }

  stop(): void {
    this._curMonster = null;
    animate(this._parts.nodeRoleTempSpine, 'idle');
  }

  /** Goes on by so many pixels, and gives who has caught him. */
  refreshLoop(way: number): Monster | null {
    const { _curMonster: monster, roleTempState: side } = this;
    const { nodeLoopAll: wood, nodeRoleTempArea } = this._parts;
    if (!monster) return null;
    wood.x = (wood.x - side * way) % WOOD_WIDTH;
    monster.node.x -= (1 + side) * way;
    return overlaps(nodeRoleTempArea, monster.area) ? monster : null;
  }

  private _turn(side: Side): void {
    const { nodeRoleTempSpine: runner } = this._parts;
    this.roleTempState = side;
    if (!this._curMonster) return;
    if (side) turnTo(runner, side);
    animate(runner, side ? 'taopao' : 'idle');
  }
}
