import { DifferencesLevel } from '@/stages/differences/kit';
import { letBoxesBreak } from './boxes';
import { Gardening } from './Gardening';
import { stirSky } from './sky';

/** 月黑风高. A star; a flower that must be grown; and what is in a box, which must be dropped hard. */
export class map2002 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    stirSky(this);
    const stars = this.pair('nodeStar#');
    this.awaitTap(stars, { on: stars.parents, scale: 0.4 });
    this.awaitTap(this.pair('nodeBoxProp#'), { y: -30 });
    new Gardening(this).begin(() => letBoxesBreak(this));
  }
}
