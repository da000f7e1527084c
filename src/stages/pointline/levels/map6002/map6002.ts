import { call, delay } from '@/engine';
import { cutScene } from '@/level/kit';
import { LastWord, remark } from '@/level/kit/speech';
import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';
import { BESIDE_CAT } from '@/stages/pointline/kit/YarnRoom';

/** So many threads are tangled in a star, and in nothing else. */
const STAR = 5;
/** Seconds until the cat talks in her sleep, after the hero's advice. */
const DREAM = 5;

/** What the cat says of a hut that stands, lies on its side, or on its roof; then what she adds on the card. */
const HUTS = {
  upright: ['给我盖的猫窝？', '有点漏风……\n凑合住吧'],
  lying: ['猫窝刮倒了？', '躺着的房子，\n正好躺着睡'],
  onItsRoof: ['房顶朝下？！', '倒着也行，\n老鼠找不着门'],
};

/**
 * Untangled, it is a hut. The cat would rather have a star, which is only one swap away: she is delighted, and the door
 * stays shut.
 */
export class map6002 extends FixedTangleLevel {
  private _bStar = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const dream = () =>
      !this._bGameSuc && remark(this.cat.node, '呼……想要颗\n五角星……', 2.2, BESIDE_CAT);
    cutScene(this, delay(DREAM), call(dream));
  }

  protected override comment(left: number, before: number): void {
    this._bStar = left === STAR;
    if (!this._bStar) {
      super.comment(left, before);
      return;
    }
    this.cat.look('Glad', 3);
    remark(this.cat.node, '五角星！\n谁也别动！', 2.4, BESIDE_CAT);
    const object = () => this._bStar && remark(this.nodeRole, '星星归她，\n门还捆着呢……', 2);
    cutScene(this, delay(1.4), call(object));
  }

  protected override celebrate(): void {
    const [surprise, lastWord] = HUTS[this._hut];
    this.cat.surprise = surprise;
    this.cat.node.getComponent(LastWord)!.line = lastWord;
    super.celebrate();
  }

  /** The fourth ball is the top of the roof. */
  private get _hut(): keyof typeof HUTS {
    const { y } = this.allPoints[3];
    if (y > 100) return 'upright';
    return y > 0 ? 'lying' : 'onItsRoof';
  }
}
