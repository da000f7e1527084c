import { call, delay, forever, later, until } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, play, remark, ScreenFlip, say, TRIED } from '@/level/kit';
import { firework } from '@/level/kit/newYear';

/** Pixels to either side of the door, and above the roof, within which fireworks burst. */
const SKY = { aside: 280, roof: 260, above: 60 };

/** 常回家看看. Everybody walks to the right, where work is. Home lies a screen to the left. */
export class map054 extends mapBase {
  nodeDoorEnd = bind();
  nodeSpineRoot = bind();
  nodeOffice = bind();
  nodeGranny = bind();
  nodeFlip = bind(ScreenFlip);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const granny = this.nodeGranny;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this._atWork });
    this.nodeOffice.on(TRIED, this._atWork, this);
    cutScene(
      this,
      forever(later(() => [delay(Tools.random(30, 120) / 100), call(() => this.playYanhua())])),
    );
    cutScene(
      this,
      until(() => this.nodeFlip.isFlipped),
      delay(0.4),
      play(granny, 'dance'),
      say(granny, '回来啦！饺子刚出锅', { stays: true }),
    );
  }

  playYanhua(): void {
    if (!this.nodeFlip.isFlipped) return;
    const { x, y } = this.nodeDoorEnd.worldPosition;
    firework(this.nodeSpineRoot, {
      x: x + Tools.random(-SKY.aside, SKY.aside),
      y: y + SKY.roof + Tools.random(0, SKY.above),
    });
  }

  private _atWork(): void {
    remark(this.nodeRole, '怎么又走到公司了……', 2);
  }
}
