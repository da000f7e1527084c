import { delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { BeeLevel, pointsOf } from '@/stages/line/kit';

/** Seconds until one can see whom the bees are after. */
const TAKING_AIM = 1;
/** A stroke that is all above this y is meant for her. */
const UPSTAIRS = 30;
/** His words leave her in sight. */
const BESIDE_HIM = { at: { x: -40, y: 40 }, toThe: 'left' } as const;

/** A swing of two storeys, whose chains let no dome over either. The upper one is the lid of a cup that stands on the ground. */
export class map3054 extends BeeLevel {
  nodeRole1 = bind();

  override advice = '上面有铁链，下面倒是空的';
  override taunt = ['CC_nodeRole1', '蜜蜂怎么光挑他？'] as const;
  override cheer = ['CC_nodeRole1', '他把自己打包了？'] as const;
  override siege = [
    ['CC_nodeRole', '大概我比较甜？', BESIDE_HIM],
    ['CC_nodeRole1', '我也很甜的呀！'],
  ] as const;
  private _bForHer = false;

  override onFirstStroke(stroke: Node): void {
    this._bForHer = pointsOf(stroke).every(({ y }) => y > UPSTAIRS);
  }

  override releaseBees(): void {
    super.releaseBees();
    const line = this._bForHer ? '谢谢！可它们没看上我……' : '怎么都冲着他去呀？';
    cutScene(this, delay(TAKING_AIM), say(this.nodeRole1, line));
  }
}
