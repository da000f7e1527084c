import { call, delay, on, scaleTo, until } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  onLetGo,
  overlaps,
  remark,
  sound,
  standsAt,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { Decoys, REACH, SOUND } from './Decoys';
import { Swelling } from './Swelling';

/** Pixels to either side of the door's middle, and above its foot, within which he is in it. */
const DOORWAY = { reach: 44, height: 110 };

/** Pixels from the middle of the fire within which he stands in the flames. */
const FLAMES = 70;

/** 喷射战士 No tool holds enough water for this fire. The hero does. */
export class map129 extends mapBase {
  buttonHuDong = bind(ActionPad, () => this._decoys.onNaDongXi());
  buttonZhuangShui = bind(ActionPad, () => this._decoys.onTouchButtonZhuangShui());
  buttonMieHuo = bind(ActionPad, () => this._decoys.onTouchButtonMieHuo());
  nodeProp = bindSeries();
  nodeLayer = bind();
  nodeMieHuoQi = bind();
  nodeShuiZhuAni = bind();
  nodeFire = bind();
  nodeFireSprite = bind();
  nodeFireArea = bind();
  nodePenquan = bind();
  nodeDoorEnd = bind();

  /** The jet has found the fire. */
  isMieHuo = false;
  private readonly _decoys: Decoys = new Decoys(this);
  private readonly _swelling: Swelling = new Swelling(this);
  private _bThirsty = false;
  private _bHot = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { _decoys: decoys } = this;
    this.buttonHuDong.showWhile(() => this._isFree && decoys.toolAtHand);
    this.buttonZhuangShui.showWhile(
      () =>
        this._isFree && this._isAtExtinguisher && decoys.onHasPropNode && !decoys._zhuangMainShui,
    );
    this.buttonMieHuo.showWhile(
      () =>
        this._isFree &&
        decoys._zhuangMainShui &&
        standsAt(this.nodeRole, this.nodeFire, REACH.fire),
    );
    onLetGo(this.nodeMieHuoQi, () => this._tapExtinguisher());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: () => wobble(this.nodeDoorEnd) });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this.isMieHuo) return;
    if (this.nodePenquan.active && overlaps(this.nodePenquan, this.nodeFireArea)) this._putOut();
    this._feelThirst();
    this._feelHeat();
    const { toolAtHand, onHasPropNode } = this._decoys;
    this.buttonHuDong.setText(toolAtHand === onHasPropNode ? '放回' : '拿起');
  }

  private get _isFree(): boolean {
    return !this.isMieHuo && !this._swelling._bCongQi && !this.controls.isHeld;
  }

  private get _isAtExtinguisher(): boolean {
    return standsAt(this.nodeRole, this.nodeMieHuoQi, REACH.extinguisher);
  }

  private get _mayDrink(): boolean {
    return this._isFree && this._isAtExtinguisher && !this._decoys.onHasPropNode;
  }

  /** Each time he comes to the extinguisher with empty hands. */
  private _feelThirst(): void {
    if (this._mayDrink && !this._bThirsty) remark(this.nodeRole, '烤得我好渴……', 0.8);
    this._bThirsty = this._isAtExtinguisher;
  }

  /** The fire does him no harm, but he doesn't walk through it as if it weren't there. */
  private _feelHeat(): void {
    const bHot = this._isFree && standsAt(this.nodeRole, this.nodeFire, FLAMES);
    if (bHot === this._bHot) return;
    this._bHot = bHot;
    const { onHasPropNode: tool, _zhuangMainShui: bLoaded } = this._decoys;
    if (!tool) this._role.setPose(bHot ? { walk: 'taopao' } : null);
    if (bHot) remark(this.nodeRole, tool && !bLoaded ? '烫烫烫！忘了装水' : '烫烫烫！门也烧着了');
  }

  private _tapExtinguisher(): void {
    const { nodeMieHuoQi: extinguisher, nodeRole: hero } = this;
    if (this._mayDrink) {
      this._swelling.fillUp();
      return;
    }
    wobble(extinguisher);
    if (!this._isFree) return;
    const line = this._isAtExtinguisher ? '手里拿着家伙，\n没空喝水' : '够不着，我得站过去';
    remark(hero, line, undefined, { about: extinguisher });
  }

  private _putOut(): void {
    const { x, y } = this.nodeFireSprite.worldPosition;
    this.isMieHuo = true;
    cutScene(
      this,
      sound(SOUND.hiss),
      delay(0.5),
      on(this.nodeFireSprite, scaleTo(1, 0)),
      call(() => playSpineOnce('smoke', x, y + 60, 1.6)),
      vanish(this.nodeFire),
      until(() => this._isInDoorway),
      win(),
    );
  }

  /** He may have come down in it while the fire was still dying. */
  private get _isInDoorway(): boolean {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    return (
      !this._swelling._bCongQi &&
      standsAt(hero, door, DOORWAY.reach) &&
      hero.y - door.y < DOORWAY.height
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 80, width: 680 };
  }
}
