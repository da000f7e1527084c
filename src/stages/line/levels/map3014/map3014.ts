import { bind, bindSeries } from '@/framework';
import { Dark } from '@/level/kit/dark';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';

/** Thorns swing down and stones drop. A roof against all of it is wrong: the stones must fill the holes. */
export class map3014 extends LineLevel {
  nodeWall = bindSeries();
  nodeThorn = bindSeries();
  nodeBlack = bind(Dark);

  override taunt = ['CC_nodeWall1', '那坑是我的床，别抢！'] as const;

  override init(): void {
    holdStill(...this.nodeWall, ...this.nodeThorn);
  }

  override onFirstStroke(): void {
    this.setOff();
    letGo(...this.nodeWall, ...this.nodeThorn);
  }
}
