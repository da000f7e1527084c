import type { GameHero1 } from './GameHero1';
import { UpwardClimb } from './UpwardClimb';

/** An upward course on which the jump, by pad or by key, is charged while it is held and made when it is let go. */
export class ChargeClimb extends UpwardClimb {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this._role as GameHero1;
    const jump = { begin: () => hero.jumpBegin(), end: () => hero.jumpEnd() };
    this.controls.steer({ ...this.controls.walking, jump });
  }
}
