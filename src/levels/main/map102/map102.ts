/*
 * Ties digging, haggling and the key's sale together. The gear brings up the dig button; a dig
 * ends in gold, in the buyer's card or in nothing, depending on where the hero stands. Money from
 * either source goes into the purse, from which the key is paid when he comes to its stand. The
 * flag bDig locks the controls from the stroke until the outcome is settled, so each way out of a
 * dig has to clear it.
 */
import {
  all,
  backOut,
  call,
  delay,
  fadeOut,
  meanwhile,
  on,
  rotateTo,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  hold,
  play,
  remark,
  setBodily,
  sound,
  standsAt,
  wear,
} from '@/level/kit';
import { Purse } from '@/level/kit/counter';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Haggling } from './Haggling';

/**
 * Both what the gold brings and what the key costs, so the bag alone always pays for it.
 */
const KEY_PRICE = 99999;
const SOUND = { sold: 223, bought: 224, dig: 227 };
/** Degrees of the pick in his hand: over his shoulder, and in the stroke. */
const GRIP = { rest: 140, stroke: -70 };

/** 找到矿洞下的秘密. No stone from a marked spot comes near the key's price. The gold lies where no sign stands. */
export class map102 extends mapBase {
  buttonClear = bind(ScleableButton, this.onTouchButtonClear);
  buttonDig = bind(ActionPad, this.onTouchButtonDig);
  buttonSell = bind(ScleableButton, this.onTouchButtonSell);
  labelKeyPrice = bind();
  nodeArea0 = bind();
  nodeArea1 = bind();
  nodeArea2 = bind();
  nodeArea3 = bind();
  nodeCT = bind();
  nodeDialog = bind(Haggling);
  nodeGoldBag = bind();
  nodeGroundBad = bind();
  nodeHang1 = bind();
  nodeKey = bind(GameKey);
  nodeMoney = bind(Purse);

  /** He digs, or haggles over what he has found. */
  private bDig = false;
  /**
   * Read from outside as well: the hero's remarks depend on it.
   */
  _bGotBag = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // It is under glass: only money gets it out.
    setBodily(this.nodeKey.node, false);
    // Asked anew through the function, so setting bDig is all it takes to lock or free the pads.
    this.controls.refuseWhile(() => this.bDig);
    this.buttonDig.palesWithPads = true;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** He has come to the gear. */
  onMsgGameMap2(): void {
    const hero = this.nodeRole;
    cutScene(
      this,
      all(wear(hero, this.nodeHang1), hold(hero, this.nodeCT, { angle: GRIP.rest })),
      call(() => this.buttonDig.show()),
    );
  }

  // --- digging

  onTouchButtonDig(): void {
    // A second tap during a dig or a sale would start another stroke on top of the first.
    if (this.bDig) return;
    this.bDig = true;
    // Pads already held down are let go, or he might walk on while he digs.
    this.controls.releaseAll();
    cutScene(
      this,
      play(this.nodeRole, 'wakuang', 'idle'),
      sound(SOUND.dig),
      meanwhile(
        on(this.nodeCT, rotateTo(0.35, GRIP.stroke), delay(0.35), rotateTo(0.3, GRIP.rest)),
      ),
      delay(1),
      call(() => this.checkDig()),
    );
  }

  checkDig(): void {
    const hero = this.nodeRole;
    const marked = [this.nodeArea1, this.nodeArea2, this.nodeArea3];
    // The gold is found once. After that its area counts as bare ground, for it isn't among the
    // marked ones.
    if (!this._bGotBag && standsAt(hero, this.nodeArea0)) this._findGold();
    else if (marked.some((spot) => standsAt(hero, spot))) {
      // bDig stays set while the card is open; the sale clears it.
      this.nodeDialog.openDialog();
      this.find('labelDesc')!.active = false; // The buyer's card would cut it.
    } else {
      // Nothing follows here, so he is freed at once.
      this.bDig = false;
      remark(hero, '这里什么也没有', 0.8);
    }
  }

  private _findGold(): void {
    const bag = this.nodeGoldBag;
    // Set before the money arrives, so that the remark on the first income already knows where it
    // came from. It also rules out a second find.
    this._bGotBag = true;
    cutScene(
      this,
      appear(bag, this.nodeGroundBad),
      play(this.nodeRole, 'jingya', 'idle'),
      delay(0.5),
      on(bag, tweenTo(0.3, { y: 0 }).ease(backOut), tweenTo(0.2, { y: -70 })),
      on(bag, all(scaleTo(0.1, 0), fadeOut(0.1))),
      sound(SOUND.sold),
      call(() => {
        // The lock is lifted only now, with the money paid in, so he can't reach the key while the
        // bag is still in the air.
        this.nodeMoney.playMoneyAdd(KEY_PRICE);
        this.bDig = false;
      }),
    );
  }

  // --- trade

  onTouchButtonClear(event: EventTouchEx): void {
    if (event.isClick()) this.nodeDialog.clean();
  }

  onTouchButtonSell(event: EventTouchEx): void {
    // The card closes only on a real click; a touch that ends otherwise counts as 0.
    const price = event.isClick() ? this.nodeDialog.closeDialog() : 0;
    // Also catches a second click while the card folds, which must neither pay again nor free him
    // again.
    if (!price) return;
    mgrSound.play(SOUND.sold);
    this.nodeMoney.playMoneyAdd(price);
    // Ends the lock that the dig began, and the level's text comes back with it.
    this.bDig = false;
    this.find('labelDesc')!.active = true;
  }

  /** He has come to the key's stand. */
  onMsgGameMap1(): void {
    // The order matters: a key already taken is ruled out before tryPay can touch the purse. If
    // the money falls short, nothing changes and he may come again.
    if (this.nodeKey.bTake || !this.nodeMoney.tryPay(KEY_PRICE)) return;
    mgrSound.play(SOUND.bought);
    this.labelKeyPrice.active = false;
    this.nodeKey.doTake();
  }
}
