import { easeInOut, forever, seq, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { BeeLevel } from '@/stages/line/kit';

/** The wind takes the hat so many pixels to each side. */
const GUST = { reach: 500, seconds: 2 };

/** The first bees, on level ground: a dome will do. */
export class map3049 extends BeeLevel {
  nodeHat = bind();
  nodeCustomer = bind();

  override taunt = ['CC_nodeBeeMaker', '不还蜜，就蜇脸！'] as const;

  override init(): void {
    const blow = (x: number) => tweenTo(GUST.seconds, { x }).ease(easeInOut(1.5));
    this.nodeHat.runAction(forever(seq(blow(GUST.reach), blow(-GUST.reach))));
  }
}
