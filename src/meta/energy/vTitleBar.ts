/*
 * Draws the energy amount, the time until more comes and the button that leads to the shop,
 * reading the managers afresh at each redraw and keeping no copy. Amount and countdown are drawn
 * at load and then on two timers, since time passes without a message. The button is looked at on
 * load and whenever an amount changes. Clicks on the plus buttons open the shop for the item in
 * question, and the fly-end messages make an icon jump.
 */
import { Label, type Node, scaleTo, seq } from '@/engine';
import {
  bind,
  Const,
  type EventTouchEx,
  qv,
  ScleableButton,
  Timer,
  Tools,
  ViewBase,
} from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrShop } from '../shop/mgrShop';

const { ITEM_ID_ENERGY, ITEM_ID_GOLD, ITEM_ID_DIAMONDS } = Const;

/** Seconds between two looks at the energy. */
const SPAN = 0.2;

/** Shows the player's energy and when there will be more. */
export class vTitleBar extends ViewBase<{ bHideRecorver?: boolean }> {
  nodeEnergy = bind();
  nodeGold = bind();
  nodeDiamond = bind();
  nodeIconEnergy = bind();
  nodeIconGold = bind();
  nodeIconDiamond = bind();
  labelAmountEnergy = bind(Label);
  labelAmountGold = bind(Label);
  labelAmountDiamond = bind(Label);
  labelCountDownEnergy = bind(Label);
  /**
   * The handlers are prototype methods and so exist while fields are being initialised; an arrow
   * function in a later field would still be undefined here.
   */
  buttonEnergy = bind(ScleableButton, this.onTouchButtonEnergy);
  buttonGold = bind(ScleableButton, this.onTouchButtonGold);
  buttonDiamond = bind(ScleableButton, this.onTouchButtonDiamond);

  override _getResourceName(): string {
    return 'node/vTitleBar';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._showAmount();
    this._showButton();
    this._showCountDown();
    this.registerListeners({
      MSG_ITEM_AMOUNT_CHANGED: this._onMsgAmountChanged,
      MSG_GOLD_FLY_END: () => bump(this.nodeIconGold),
      MSG_DIAMOND_FLY_END: () => bump(this.nodeIconDiamond),
    });
    // The message covers changes of the amount; this loop also picks up a new maximum or a switch
    // to limitless energy within 0.2 seconds.
    Timer.callLoop(SPAN, () => this._showAmount(), this);
    Timer.callLoop(SPAN, () => this._showCountDown(), this);
  }

  getNodeIconGold(): Node {
    return this.nodeIconGold;
  }

  getNodeIconEnergy(): Node {
    return this.nodeIconEnergy;
  }

  private _showAmount(): void {
    const amount = mgrPlayer.getItemAmount(ITEM_ID_ENERGY);
    const max = mgrPlayer.getRecoverMaxAmount(ITEM_ID_ENERGY);
    // The amount isn't capped for display: 12 with a maximum of 10 reads "12/10".
    this.labelAmountEnergy.text = mgrGame.isEnergyLimitless()
      ? '∞'
      : qv.format('%d/%d', amount, max);
  }

  private _showCountDown(): void {
    const label = this.labelCountDownEnergy;
    label.node.active = !this.context.bHideRecorver;
    // Limitless energy counts as no time left, which empties the label just as a remaining time of
    // zero does.
    const seconds = mgrGame.isEnergyLimitless()
      ? 0
      : mgrPlayer.getRecoverRemainTime(ITEM_ID_ENERGY);
    label.text = seconds > 0 ? Tools.formatTime(seconds, '%M:%S') : '';
  }

  private _showButton(): void {
    // While the energy plate is hidden, its button keeps the state it had.
    if (this.nodeEnergy.active) {
      this.buttonEnergy.node.active = mgrShop.canSupplyItem(ITEM_ID_ENERGY);
    }
  }

  private _onMsgAmountChanged(): void {
    this._showAmount();
    this._showButton();
  }

  onTouchButtonEnergy(event: EventTouchEx): void {
    if (event.isClick()) mgrShop.tryOpenShop(ITEM_ID_ENERGY);
  }

  onTouchButtonGold(event: EventTouchEx): void {
    if (event.isClick()) mgrShop.tryOpenShop(ITEM_ID_GOLD);
  }

  onTouchButtonDiamond(event: EventTouchEx): void {
    if (event.isClick()) mgrShop.tryOpenShop(ITEM_ID_DIAMONDS);
  }
}

/** Something has arrived at the icon. */
function bump(icon: Node): void {
  // Ends a jump still under way, so quick arrivals don't run two scalings at once. Both targets
  // are absolute, so the icon comes back to 1 from whatever size it was stopped at.
  icon.stopAllActions();
  icon.runAction(seq(scaleTo(0.1, 1.2), scaleTo(0.1, 1)));
}
