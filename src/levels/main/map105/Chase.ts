import type { Node } from '@/engine';
import type { Steering } from '@/level/bases/Controls';
import { animate, overlaps, turnTo } from '@/level/kit';

/** Pixels after which the wood repeats itself. */
export const WOOD_WIDTH = 640;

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
  private roleTempState: -1 | 0 | 1 = 0;

  readonly steering: Steering = {
    left: { begin: () => this._turn(-1), end: () => this._turn(0) },
    right: { begin: () => this._turn(1), end: () => this._turn(0) },
  };

  constructor(private readonly _parts: Parts) {}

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

  private _turn(side: -1 | 0 | 1): void {
    const { nodeRoleTempSpine: runner } = this._parts;
    this.roleTempState = side;
    if (!this._curMonster) return;
    if (side) turnTo(runner, side);
    animate(runner, side ? 'taopao' : 'idle');
  }
}
