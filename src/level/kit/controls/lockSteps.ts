import { Action, call, type Node, seq } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';

class Act extends Action {
  private _free: (() => void) | null = null;

  constructor(private readonly _steps: Action) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    this._free = levelOf(node).controls.hold();
    this._steps.begin(node);
  }

  advance(dt: number): number {
    const left = this._steps.advance(dt);
    if (left >= 0) this._free?.();
    return left;
  }

  override cancel(): void {
    this._steps.cancel();
    this._free?.();
  }
}

/**
 * Steps of a cut scene for which the hero stands and the player has no say. He is free after them, also when they are
 * stopped halfway; where several such scenes overlap, after the last. `controls.isHeld` tells of them.
 */
export const act = (...steps: Action[]): Action => new Act(seq(...steps));

/** For good, or until another scene gives him back: the hero stands, and the player has no say until `freeHero`. */
export const lockHero = () => call((node) => levelOf(node).disableRoleMove());

export const freeHero = () => call((node) => levelOf(node).enableRoleMove());
