import type { GameHero } from '@/level/hero/GameHero';
import { Zone } from './Zone';

/** Inside its node's box the hero is lighter or heavier. Two fields must not touch. */
export class GravityField extends Zone {
  /** Of his usual weight. */
  factor = 1;

  protected _onEnter(hero: GameHero): void {
    hero.weight *= this.factor;
  }

  protected override _onLeave(hero: GameHero): void {
    hero.weight /= this.factor;
  }
}
