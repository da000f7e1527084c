import { remark } from '@/level/kit';
import { LineLevel } from '@/stages/line/kit';

/** The room behind the last line stage: nothing to win, and all the time in the world to draw. */
export class map3998 extends LineLevel {
  override waitTime = -1;

  /** There is nothing to miss either. */
  override tellMiss(): void {
    remark(this.nodeRole, '随便画，\n画多久都行~', 2, { below: true });
  }
}
