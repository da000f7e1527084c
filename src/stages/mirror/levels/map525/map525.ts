import {
  call,
  delay,
  fadeIn,
  fadeOut,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  repeat,
  rotateTo,
  seq,
  tweenBy,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, lastWord, Remarks, rattle, remark, sound, wobble } from '@/level/kit';
import { passTry } from '@/level/touch/AnswersTry';
import { WheelLevel } from '@/sets/wheel/WheelLevel';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Pixels of a swipe to the left that opens the block, and by which it slides. */
const SWIPE = 50;
const SLIDE = { way: 100, seconds: 0.3 };
/** Angles of the wheel at which the hand gets the gift, and a key. */
const STOP = { gift: 0, key: 90 };
const CLICK_SOUND = 270;
/** What he thinks of gifts that came without a quarrel. */
const DISAPPOINTED = ['礼物？\n我要的是钥匙！', '次次礼物……\n这里头有鬼！'];
/** Once the card of the win is open, the magnet finds the padlock: pixels from the door, and seconds. */
const CLING = {
  after: 0.9,
  beside: 88,
  above: 62,
  seconds: 0.5,
  sound: 130,
  line: '门也是铁的！\n我不走啦~',
};

/** 内含玄机 The hand is welded fast, and a magnet in the block pushes the gift under it. Turned round, it pulls. */
export class map525 extends WheelLevel {
  nodeField = bind();
  nodeGrip = bind();
  nodeMagnet = bind();

  nodeDoorEnd = bind();

  _turnCount = 0;
  private readonly _disappointed = new Remarks(DISAPPOINTED);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeGrip.parent = this.nodeWheelTriggerBox.getChildByName('spr1');
    this.nodeGrip.active = true;
    registerTouchHandler(this.nodeWheelTriggerBox, this.onTouchBox, this);
    registerTouchHandler(this.nodeMagnet, (event) => {
      if (event.isClick()) this.onTouchMagnet();
      else if (event.name === 'moved' && !event.isInClickRange())
        remark(this.nodeRole, '拿不走，点它掉个头？');
    });
  }

  override onTouchWheelPoint(event: EventTouchEx): void {
    if (this.nodeItems.children.some((gift) => isOn(gift, event))) {
      passTry(event);
      return;
    }
    if (event.name !== 'began') return;
    rattle(this.nodeWheelHand, undefined, 4);
    remark(this.nodeRole, '指针焊死了！');
  }

  onTouchBox(event: EventTouchEx): void {
    const { nodeWheelTriggerBox: block, nodeMagnet: magnet } = this;
    if (event.isClick() || event.isPull()) {
      wobble(block);
      remark(this.nodeRole, '点不动，得我用头顶');
    }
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

  override turnFinish(): void {
    super.turnFinish();
    const isGift = this.nodeWheel.isTopUnder(this.nodeWheelHand);
    if (isGift && this._turnCount % 2 === 1)
      this._disappointed.by(this.nodeRole, 1.8, { toThe: 'left' });
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: door, nodeMagnet: magnet } = this;
    const { after, beside, above, seconds, line } = CLING;
    cutScene(
      this,
      delay(after),
      on(magnet, put({ angle: 0 })),
      on(magnet, moveTo(seconds, door.x - beside, door.y + above).ease(quadIn)),
      sound(CLING.sound),
      call(() => wobble(magnet, null)),
      lastWord(magnet, line, { at: { x: -20, y: 40 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 85, width: 680 };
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

/** Gifts also lie before the wheel. */
function isOn(gift: Node, event: EventTouchEx): boolean {
  const { x, y } = gift.convertToNodeSpaceAR(event.getStartLocation());
  return Math.abs(x) < gift.width / 2 && y > 0 && y < gift.height;
}
