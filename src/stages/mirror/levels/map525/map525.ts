import { call, fadeIn, fadeOut, repeat, rotateTo, seq, tweenBy } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { onTap, rattle, remark, wobble } from '@/level/kit';
import { WheelLevel } from '@/sets/wheel/WheelLevel';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Pixels of a swipe to the left that opens the block, and by which it slides. */
const SWIPE = 50;
const SLIDE = { way: 100, seconds: 0.3 };
/** Angles of the wheel at which the hand gets the gift, and a key. */
const STOP = { gift: 0, key: 90 };
const CLICK_SOUND = 270;

/** 内含玄机 The hand is welded fast, and a magnet in the block pushes the gift under it. Turned round, it pulls. */
export class map525 extends WheelLevel {
  nodeField = bind();
  nodeGrip = bind();
  nodeMagnet = bind();

  _turnCount = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeGrip.parent = this.nodeWheelTriggerBox.getChildByName('spr1');
    this.nodeGrip.active = true;
    registerTouchHandler(this.nodeWheelTriggerBox, this.onTouchBox, this);
    onTap(this.nodeMagnet, () => this.onTouchMagnet());
  }

  override onTouchWheelPoint(event: EventTouchEx): void {
    if (event.name !== 'began') return;
    rattle(this.nodeWheelHand, undefined, 4);
    remark(this.nodeRole, '指针焊死了！');
  }

  onTouchBox(event: EventTouchEx): void {
    const { nodeWheelTriggerBox: block, nodeMagnet: magnet } = this;
    if (event.isClick() || event.isPull()) wobble(block);
    if (event.name !== 'moved' || event.getStartLocation().x - event.getLocationX() < SWIPE) return;
    unregisterTouchHandler(block);
    block.runAction(tweenBy(SLIDE.seconds, { x: -SLIDE.way }));
    this.nodeWheelTrigger.runAction(tweenBy(SLIDE.seconds, { width: SLIDE.way }));
    magnet.active = true;
    magnet.opacity = 0;
    magnet.runAction(fadeIn(SLIDE.seconds));
  }

  /** It counts at once; its picture follows. */
  onTouchMagnet(): void {
    const [picture] = this.nodeMagnet.children;
    this.nodeMagnet.angle += 180;
    picture.stopAllActions();
    picture.angle = -179;
    picture.runAction(rotateTo(0.15, 0));
    mgrSound.play(CLICK_SOUND);
  }

  override _target(): number {
    return this.nodeMagnet.angle % 360 === 180 ? STOP.key : STOP.gift;
  }

  override doTurn(): void {
    this._turnCount++;
    if (this._target() === STOP.key || this._turnCount % 2 === 1) super.doTurn();
    else this._cheat();
  }

  /** Every other spin would end on a key, and one sees who won't have it. */
  private _cheat(): void {
    const pulse = repeat(3, seq(fadeIn(0.15), fadeOut(0.25)));
    // His bubble would hide it, so he speaks afterwards.
    const protest = call(() => remark(this.nodeRole, '喂，明明是钥匙！', 1.4, { toThe: 'left' }));
    const pushed = () => this.nodeField.runAction(seq(pulse, protest));
    this.nodeWheel.spinAndCreepTo(STOP.gift, () => this.turnFinish(), pushed);
  }
}
