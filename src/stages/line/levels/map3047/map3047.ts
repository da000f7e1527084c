import { call, delay } from '@/engine';
import { bind } from '@/framework';
import { cutScene, remark } from '@/level/kit';
import { CoupleLevel, DOWN, holdStill, letGo } from '@/stages/line/kit';

/** Seconds until both sit on the beam. */
const LANDED = 2.4;

/** Degrees by which the beam has tipped, and the seconds that it has for that. */
const TIPPED = -4;
const TIPPING = 2.2;
/** Seconds in which they find out that it has brought them no nearer. */
const MUSING = 3;
const BALANCED = '稳是稳了，可咋见面？重来吧';

/** Her bubble leaves the bowl's high rim in sight. */
const BESIDE_HER = { at: { x: -30, y: 10 }, toThe: 'left' } as const;

/** The two sit far apart on a seesaw, which the first stroke lets tip. A bowl at its low end gathers them. */
export class map3047 extends CoupleLevel {
  nodePlatform = bind();

  override advice = '跷跷板往哪边倒，就去哪边接';
  override taunt = ['shark', '哇，双黄蛋！'] as const;
  override cheer = ['CC_nodeGirl', '再也不玩跷跷板了', BESIDE_HER] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 900 };
  override girlLeavesTo = -950;

  override init(): void {
    holdStill(this.nodePlatform);
    this.greet(
      LANDED,
      this.utter(['CC_nodeGirl', '你那头怎么挂着锚？']),
      this.utter('怕你飞走嘛……'),
    );
  }

  override onFirstStroke(): void {
    letGo(this.nodePlatform);
    cutScene(
      this,
      delay(TIPPING),
      call(() => {
        if (this._bBalanced && !this.isDown) remark(this.nodeGirl, '哇，平了！然后呢？', 1.8);
      }),
      delay(MUSING),
      call(() => {
        if (this._bBalanced && !this.isDown && !this.isUnderway()) this.tellMiss();
      }),
    );
  }

  private get _bBalanced(): boolean {
    return this.nodePlatform.angle > TIPPED;
  }

  /** Who has weighed down her end has been clever, and no nearer. */
  override tellMiss(words?: string): void {
    if (words || !this._bBalanced) super.tellMiss(words);
    else super.tellMiss(BALANCED, this.nodeGirl);
  }
}
