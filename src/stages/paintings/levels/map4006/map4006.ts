import { type Action, call, delay, easeIn, meanwhile, moveBy } from '@/engine';
import { appear } from '@/level/kit';
import { cutOut } from '@/stages/paintings/kit/cutOut';
import type { Patch } from '@/stages/paintings/kit/Secrets';
import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** Who sits to the left and to the right of the host, he himself, and the table that hides them. */
const GUESTS: Patch[] = [
  [606, 572.5, 468, 95],
  [1232, 572.5, 528, 95],
];
const HOST: Patch = [902, 545, 134, 150];
const TABLE: Patch = [934, 672, 1124, 104];

/** The last supper. */
export class map4006 extends SwapPainting {
  /** Nobody is there when it comes to paying; nobody but one. */
  protected override encore(): Action[] {
    const host = this.one('host');
    return [
      this.lookAt(host),
      meanwhile(
        delay(0.75),
        call(() => this._duck()),
      ),
      this.tell(host, '吃好了？谁买单？', { hold: 0.85 }),
      appear(this.one('stare')),
      this.speak(host, '那，就你吧！', { stays: true }),
    ];
  }

  /** All but the host are under the table at once. */
  private _duck(): void {
    const canvas = this.one('canvas');
    const wall = this.one('bareWall');
    wall.opacity = 255;
    wall.moveInto(canvas);
    const guests = GUESTS.map((patch) => cutOut(canvas, patch));
    cutOut(canvas, HOST);
    cutOut(canvas, TABLE);
    for (const node of guests) node.runAction(moveBy(0.25, 0, -95).ease(easeIn(2)));
  }
}
