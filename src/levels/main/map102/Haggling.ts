/*
 * Runs the bargaining over one stone at a time. Opening the card draws a stone and resets the bid,
 * each cleaning takes off a layer of dirt and multiplies the bid by a random percentage, and
 * closing hands the last bid to the caller. The card's picture follows from clearCount and
 * curPrice, so change those first and call refreshPrice after.
 */
import {
  all,
  backIn,
  backOut,
  Component,
  delay,
  easeOut,
  fadeOut,
  Label,
  type Node,
  on,
  put,
  Sprite,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { animate, appear, cutScene, puff, vanish, wobble } from '@/level/kit';
import { bidOf, FIRST_PRICE, STONES, type Stone } from './stones';

export const DIRT_LAYERS = [1, 2, 3];
const CLEAN_SOUND = 270;

/** The buyer's card: each layer of dirt that comes off a stone changes his bid. */
export class Haggling extends Component {
  private curData: Stone = STONES[0];
  private curPrice = 0;
  private clearCount = 0;
  private _bOpen = false;

  private _part(name: string): Node {
    return this.node.find(name)!;
  }

  openDialog(): void {
    // The stone is set up before the card appears. Scale and opacity are put back too, since the
    // last closing left them folded and faded.
    this._bOpen = true;
    this.initStone();
    const grow = [put({ scale: 0.5, opacity: 255 }), scaleTo(0.3, 1).ease(backOut)];
    cutScene(this.node.parent!, appear(this.node), on(this._part('nodeDialogAll'), ...grow));
  }

  /** Gives what the buyer pays; nothing for a second tap while the card closes. */
  closeDialog(): number {
    if (!this._bOpen) return 0;
    // Cleared at once, while the card is still folding, so a second tap on either button finds it
    // shut.
    this._bOpen = false;
    const fade = seq(delay(0.14), fadeOut(0.06).ease(easeOut(2)));
    const fold = all(scaleTo(0.2, 1.2, 0).ease(backIn), fade);
    cutScene(this.node.parent!, on(this._part('nodeDialogAll'), fold), vanish(this.node));
    return this.curPrice;
  }

  initStone(): void {
    // A weighted draw: a stone with ratio 18 comes up more often than one with 5.
    this.curData = Tools.calcWheelTarget(STONES, 'ratio')!;
    this.curPrice = FIRST_PRICE;
    this.clearCount = 0;
    this._part('spriteItem').getComponent(Sprite)!.path = this.curData.icon;
    for (const layer of DIRT_LAYERS) {
      const looks = this._part(`nodeStone${layer}`).children;
      const shown = Tools.randomArr([...looks]);
      // Each layer has several looks, and one at random is left showing.
      for (const look of looks) look.active = look === shown;
    }
    this.refreshPrice(`${FIRST_PRICE}块，不能再多了。`, true);
  }

  clean(): void {
    const find = this._part('spriteItem');
    if (!this._bOpen) return;
    wobble(find.parent!, null);
    // A stone without dirt still wobbles, but its price stands.
    if (this.clearCount >= DIRT_LAYERS.length) return;
    const percent = Tools.random(...this.curData.range);
    const isPleased = percent > 100;
    this.clearCount++;
    // Each bid builds on the one before. Rounding up keeps it above zero: three times 30 percent
    // makes 50, 15, 5 and 2. So a 0 from closeDialog can only mean that nothing was sold.
    this.curPrice = Math.ceil((this.curPrice * percent) / 100);
    puff(find, find.worldPosition, CLEAN_SOUND);
    this.refreshPrice(bidOf(this.curPrice, isPleased), isPleased);
  }

  refreshPrice(words: string, isPleased: boolean): void {
    // Layers go from 1 upwards: after one cleaning 1 < 1 fails and layer 1 is hidden, while 2 and
    // 3 stay.
    for (const layer of DIRT_LAYERS)
      this._part(`nodeStone${layer}`).active = this.clearCount < layer;
    // The button only pales after the last layer; it can still be tapped.
    this._part('CC_buttonClear').opacity = this.clearCount < DIRT_LAYERS.length ? 255 : 110;
    this._part('labelPrice').getComponent(Label)!.text = String(this.curPrice);
    this._part('labelDialog').getComponent(Label)!.text = words;
    animate(this._part('buyer'), isPleased ? 'idle_dianzan01' : 'shengqi_idle');
  }
}
