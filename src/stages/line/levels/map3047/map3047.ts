import { bind } from '@/framework';
import { CoupleLevel, DOWN, holdStill, letGo } from '@/stages/line/kit';

const BESIDE_HER = { at: { x: -30, y: 10 }, toThe: 'left' } as const;

/** The two sit far apart on a seesaw, which the first stroke lets tip. A bowl at its low end gathers them. */
export class map3047 extends CoupleLevel {
  nodePlatform = bind();

  override taunt = ['shark', '哇，双黄蛋！'] as const;
  override cheer = ['CC_nodeGirl', '再也不玩\n跷跷板了', BESIDE_HER] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 900 };
  override girlLeavesTo = -950;

  override init(): void {
    holdStill(this.nodePlatform);
  }

  override onFirstStroke(): void {
    letGo(this.nodePlatform);
  }
}
