import { delay, easeInOut, forever, seq, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { BeeLevel } from '@/stages/line/kit';

/** The wind takes the hat so many pixels to each side. */
const GUST = { reach: 500, seconds: 2 };

/** The first bees, on level ground: a dome will do. They want back the honey that he sells. */
export class map3049 extends BeeLevel {
  nodeHat = bind();

  override advice = '四面八方都得围严实！';
  override taunt = ['CC_nodeBeeMaker', '他家没关窗！'] as const;
  override cheer = '今天不营业！';

  override init(): void {
    const blow = (x: number) => tweenTo(GUST.seconds, { x }).ease(easeInOut(1.5));
    this.nodeHat.runAction(forever(seq(blow(GUST.reach), blow(-GUST.reach))));
    if (this.tries > 0) return;
    cutScene(
      this,
      delay(1.2),
      say(this.nodeRole, '卖蜂蜜啦！新鲜的！', { hold: 1.6 }),
      this.utter(['CC_nodeBeeMaker', '那不是我们丢的吗？！']),
    );
  }
}
