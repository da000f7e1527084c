import { UfoLevel } from '@/stages/line/kit';

/** Three pipes, and only the farthest ends at the door: the other two need a lid. */
export class map3042 extends UfoLevel {
  override advice = '红的橙的都不靠谱';
  override taunt = ['shark', '又一份外卖到了！'] as const;
  override cheer = '还是紫色有品位！';
}
