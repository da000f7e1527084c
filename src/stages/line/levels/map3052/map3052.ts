import { bind } from '@/framework';
import { cutScene, pose } from '@/level/kit';
import { BeeLevel, floatAway, holdStill, letGo } from '@/stages/line/kit';

/** His words leave the balloon in sight. */
const ASIDE = { at: { x: 72, y: 14 }, toThe: 'right' } as const;

/** The hero lets go of his balloon when the stroke ends: he needs a floor as well as a roof. */
export class map3052 extends BeeLevel {
  nodeBalloons = bind();

  override advice = '我一松手就掉下去了！';
  override taunt = ['shark', '蜂蜜味的？头一回'] as const;
  override cheer = '水上小屋，不出租！';

  override init(): void {
    holdStill(this.nodeRole);
    cutScene(this, pose(this.nodeRole, 'zhuaqiqiu'));
    this.greet(1.2, this.utter('手好酸，快抓不住了……', ASIDE));
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this._role.dropPose();
    floatAway(this.nodeBalloons);
  }
}
