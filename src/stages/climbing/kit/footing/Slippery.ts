import { Tools } from '@/framework';
import { type GameHero, HeroHorizontalState } from '@/level/hero/GameHero';
import { Underfoot } from './Underfoot';

/** px/s² that his feet can do on ice: from a walk he slides 50 px. */
export const GRIP = 400;

/** Ice: the hero is slow to get going, and slow to stop. */
export class Slippery extends Underfoot {
  /** px/s at which he really moves. */
  private _speed = 0;

  protected override _onStep(hero: GameHero): void {
    this._speed = strideOf(hero);
  }

  override update(dt: number): void {
    const hero = this._rider;
    if (!hero) return;
    const stride = strideOf(hero);
    this._speed += Tools.clampf(stride - this._speed, -GRIP * dt, GRIP * dt);
    hero.node.x += (this._speed - stride) * dt;
  }
}

/** px/s at which he means to move. */
function strideOf({ horizontalState, moveSpeed1 }: GameHero): number {
  if (horizontalState === HeroHorizontalState.left) return -moveSpeed1;
  return horizontalState === HeroHorizontalState.right ? moveSpeed1 : 0;
}
