import { call, delay, on, scaleTo, until } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  onLetGo,
  overlaps,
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

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { _decoys: decoys } = this;
    this.buttonHuDong.showWhile(() => this.isFree && decoys.toolAtHand);
    this.buttonZhuangShui.showWhile(() => this.isFree && this._isAtExtinguisher && decoys.isEmpty);
    this.buttonMieHuo.showWhile(() => this.isFree && this._isAtFire && decoys._zhuangMainShui);
    onLetGo(this.nodeMieHuoQi, () => {
      if (this.mayDrink) this._swelling.fillUp();
      else wobble(this.nodeMieHuoQi);
    });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: () => wobble(this.nodeDoorEnd) });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this.isMieHuo) return;
    if (this.nodePenquan.active && overlaps(this.nodePenquan, this.nodeFireArea)) this._putOut();
    const { toolAtHand, onHasPropNode } = this._decoys;
    this.buttonHuDong.setText(toolAtHand === onHasPropNode ? '放回' : '拿起');
  }

  get isFree(): boolean {
    return !this.isMieHuo && !this._swelling._bCongQi && !this.controls.isHeld;
  }

  private get _isAtExtinguisher(): boolean {
    return standsAt(this.nodeRole, this.nodeMieHuoQi, REACH.extinguisher);
  }

  private get _isAtFire(): boolean {
    return standsAt(this.nodeRole, this.nodeFire, REACH.fire);
  }

  get mayDrink(): boolean {
    return this.isFree && this._isAtExtinguisher && !this._decoys.onHasPropNode;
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
}
