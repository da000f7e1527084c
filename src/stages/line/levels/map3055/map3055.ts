import { BeeLevel } from '@/stages/line/kit';

/** The islands beside the pillar rise and sink, and carry no dome. A narrow sleeve needs only his head. */
export class map3055 extends BeeLevel {
  override advice = '两边的岛可靠不住';
  override taunt = ['CC_nodeBeeMaker', '帐篷跟着岛跑啦！'] as const;
  override cheer = '贴身毛衣，真暖和';
}
