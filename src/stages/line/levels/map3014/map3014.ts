import { bind, bindSeries } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { Dark } from '@/level/kit/dark';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';

/** Thorns swing down and stones drop. A roof against all of it is wrong: the stones must fill the holes. */
export class map3014 extends LineLevel {
  nodeWall = bindSeries();
  nodeThorn = bindSeries();
  nodeBlack = bind(Dark);

  override taunt = ['CC_nodeWall1', '那坑是我的床，别抢！'] as const;

  /** The door, and the stones in their beds. */
  override get winView(): WinView {
    return { ...super.winView, width: 720 };
  }

  override init(): void {
    holdStill(...this.nodeWall, ...this.nodeThorn);
  }

  override onFirstStroke(): void {
    this.setOff();
    letGo(...this.nodeWall, ...this.nodeThorn);
  }
}
