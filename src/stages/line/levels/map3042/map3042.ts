import { UfoLevel } from '@/stages/line/kit';

/** Three pipes, and only the farthest ends at the door: the other two need a lid. */
export class map3042 extends UfoLevel {
  override advice = '红的橙的都不靠谱';
}
