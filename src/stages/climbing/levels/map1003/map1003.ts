import { SidewaysClimb } from '@/stages/climbing/kit';

/** Through the desert to a lone peak, with a second jump in the air. */
export class map1003 extends SidewaysClimb {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._role.jumpMaxCount = 2;
  }
}
