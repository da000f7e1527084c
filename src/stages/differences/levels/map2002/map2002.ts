import { TRIED } from '@/level/kit';
import { DifferencesLevel } from '@/stages/differences/kit';
import { letBoxesBreak, unpackBoxes } from './boxes';
import { Gardening } from './Gardening';
import { stirSky } from './sky';

/** 月黑风高. A star; a flower that must be grown; and what is in a box, which must be dropped hard. */
export class map2002 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    stirSky(this);
    const stars = this.pair('nodeStar#');
    this.awaitTap(stars, { on: stars.parents, scale: 0.4 });
    this.awaitTap(this.pair('nodeBoxProp#'), { y: -30, recall: () => unpackBoxes(this) });
    if (this.bWiser) this.chatAfter(3, this.pair('nodeBoy#'), '这回别拔了！\n给我水壶就行');
    for (const box of this.pair('nodeBox#').both) {
      box.on(TRIED, () => this.chat(this.pair('nodeBoy#'), '好沉！先浇花热热身'));
    }
    new Gardening(this).begin(() => letBoxesBreak(this));
  }
}
