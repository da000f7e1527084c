import type { Node } from '@/engine';
import { animate, overlaps, turnTo } from '@/level/kit';

/** Pixels after which the wood repeats itself. */
export const WOOD_WIDTH = 640;

type Side = -1 | 0 | 1;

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
  private roleTempState: Side = 0;

  constructor(private readonly _parts: Parts) {}

  /** -1 to the left, 1 to the right; 0 stops him. */
  run(side: Side): void {
    const { nodeRoleTempSpine: runner } = this._parts;
    this.roleTempState = side;
    if (side) turnTo(runner, side);
    animate(runner, side ? 'taopao' : 'idle');
  }

  reset(): void {
    this._parts.nodeLoopAll.x = 0;
    turnTo(this._parts.nodeRoleTempSpine, 1);
    this.run(0);
  }

  begin(monster: Monster): void {
    this._curMonster = monster;
  }

  stop(): void {
    this._curMonster = null;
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
}
