import { call, delay, forever, later, meanwhile, until } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, play, remark, ScreenFlip, say, TRIED } from '@/level/kit';
import { firework } from '@/sets/newYear';

/** Pixels to either side of the door, and above the roof, within which fireworks burst. */
const SKY = { aside: 280, roof: 260, above: 60 };

/** x at which work notices that he is leaving. */
const LEAVING = -170;

/** 常回家看看. Everybody walks to the right, where work is. Home lies a screen to the left. */
export class map054 extends mapBase {
  nodeDoorEnd = bind();
  nodeSpineRoot = bind();
  nodeOffice = bind();
  nodeGranny = bind();
  nodeLuggage = bind();
  nodeFlip = bind(ScreenFlip);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeGranny: granny, nodeRole: hero } = this;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this._atWork });
    this.nodeOffice.on(TRIED, () => remark(hero, '放假了，不上班！'));
    this.nodeLuggage.on(TRIED, () => remark(hero, '年货都买好了'));
    cutScene(
      this,
      until(() => hero.x < LEAVING),
      meanwhile(say(this.nodeOffice, '别走！回来加个班！', { at: { x: -100, y: 165 }, hold: 1.2 })),
      delay(0.7),
      say(hero, '不加！我要回家！'),
    );
    cutScene(
      this,
      forever(later(() => [delay(Tools.random(30, 120) / 100), call(() => this.playYanhua())])),
    );
    cutScene(
      this,
      until(() => this.nodeFlip.isFlipped),
      delay(0.4),
      play(granny, 'dance'),
      say(granny, '回来啦！\n饺子刚出锅', { stays: true }),
    );
  }

  playYanhua(): void {
    if (!this.nodeFlip.isFlipped) return;
    const { x, y } = this.nodeDoorEnd.worldPosition;
    const at = {
      x: x + Tools.random(-SKY.aside, SKY.aside),
      y: y + SKY.roof + Tools.random(0, SKY.above),
    };
    // They go on in the card of the win, but nobody wants to hear them for ever.
    firework(this.nodeSpineRoot, at, this.bCelebrated);
  }

  private _atWork(): void {
    remark(this.nodeRole, '怎么又走到公司了……', 2);
  }

  /** With what Granny says. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 108, width: 600 };
  }
}
