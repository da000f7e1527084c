import { call, fadeIn, forever, put, rotateTo, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, ScleableButton } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { animate, cutScene, lockHero, remark, sound } from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { Dark } from '@/level/kit/dark';
import { sceneOf } from '@/level/scene/sceneOf';
import { HALF } from './cages';
import { clearAway, onUnlock } from './LockScreen';
import { defeat, deletion, introduction } from './show';

/** Seconds for which the champion's cage has to be held, and how small it gets under the finger meanwhile. */
const HOLD = 2;
const PRESSED = 0.88;
/** Degrees of its trembling, one every 0.05 s. */
const JIGGLE = [5, 0, -5, 0];
const PADS = ['left', 'right', 'jump'] as const;
const UNLOCK_SOUND = 171;

/** 为什么有个锁屏呢？ Because this is a phone. The champion can't be beaten, but he can be deleted. */
export class map079 extends mapBase {
  nodeMask = bind();
  nodeSlideBar = bind();
  nodeSlider = bind();

  nodeCage1 = bind();
  nodeCageLeft1 = bind();
  nodeCageRight1 = bind();
  nodeCageLeftBottom1 = bind();
  nodeCageRightBottom1 = bind();
  nodeWallLeft = bind();
  nodeWallRight = bind();
  nodeFloor = bind();

  nodeCage2 = bind();
  nodeCage2Anchor = bind();
  buttonCageHide2 = bind(ScleableButton, this.onTouchButtonCageHide2);

  /** The host and the champion. */
  nodeRoleMonster = bind();
  nodeRoleMonster1 = bind();
  nodeTempRoot = bind();
  nodeNight = bind(Dark);
  nodeLight1 = bind();
  nodeLight2 = bind();
  nodeLight3 = bind();
  nodeButtons = bind(Choices);

  _bCageClosed = false;
  /** He has given an answer. */
  _bRoleDead = false;

  private get _bRevealed(): boolean {
    return this.buttonCageHide2.node.active;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const uncoverPads = PADS.map((key) => sceneOf(this).pads.cover(key));
    onUnlock(this.nodeSlider, () => this.beginGame(uncoverPads));
    this.nodeButtons.onChoose((hand) => this.playRoleDead(hand));
  }

  /** The phone is unlocked. */
  beginGame(uncoverPads: (() => void)[]): void {
    const scene = sceneOf(this);
    const showPads = () => {
      for (const uncover of uncoverPads) uncover();
      for (const key of PADS) scene.pads.of(key).runAction(seq(put({ opacity: 0 }), fadeIn(0.1)));
    };
    const away = clearAway(this.nodeMask, this.nodeSlideBar);
    cutScene(this, sound(UNLOCK_SOUND), away, call(showPads));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bCageClosed) return;
    const { x, width } = this.nodeRole;
    if (x >= this.nodeCage1.x - HALF + width / 2) this.playCageAction();
  }

  playCageAction(): void {
    this._bCageClosed = true;
    const ask = () => {
      this.nodeButtons.show();
      registerTouchHandler(this.nodeCage2, this.onTouchCage2, this);
    };
    cutScene(this, ...introduction(this), lockHero(), call(ask));
  }

  playRoleDead(hand: number): void {
    if (this._bRevealed || this._bRoleDead) return;
    this._bRoleDead = true;
    this.nodeButtons.hide();
    cutScene(this, ...defeat(this, hand));
  }

  onTouchCage2({ name }: EventTouchEx): void {
    if (this._bRevealed || name === 'moved') return;
    const cage = this.nodeCage2;
    cage.stopAllActions();
    if (name === 'began') {
      const reveal = call(() => this._reveal());
      cage.runAction(seq(scaleTo(HOLD, PRESSED), reveal, scaleTo(0.1, 1)));
    } else {
      cage.runAction(scaleTo(0.1, 1));
      if (!this._bRoleDead) remark(this.nodeRoleMonster1, '别一直按着我！');
    }
  }

  private _reveal(): void {
    this.buttonCageHide2.node.active = true;
    this.nodeButtons.hide();
    this.enableRoleMove();
    this._role.dropPose();
    this._role.playAni(['zhuanshen02', 'idle']);
    animate(this.nodeRoleMonster1, 'zhuanshen02', 'wuerduo');
    this.nodeCage2Anchor.runAction(forever(seq(...JIGGLE.map((angle) => rotateTo(0.05, angle)))));
  }

  onTouchButtonCageHide2(event: EventTouchEx): void {
    if (event.isClick()) cutScene(this, ...deletion(this));
  }
}
