import { BeeLevel } from '@/stages/line/kit';

/**
 * The islands beside the pole carry a dome until they doze off and sink: then it hangs on his head, and the bees get in
 * under it. One with long legs goes down and up again with them.
 */
export class map3055 extends BeeLevel {
  override advice = ['两个邻居一打瞌睡就往下沉！', '它俩沉下去，墙也得够得着才行'];
  override taunt = ['CC_nodeBeeMaker', '岛一沉，门缝真大！'] as const;
  override cheer = '我家自带电梯！';
  override siege = [
    ['CC_nodeBeeMaker', '等两个岛睡着……'],
    ['CC_nodeBeeMaker1', '嘘——别吵醒它俩！'],
  ] as const;

  override init(): void {
    this.greet(
      1.2,
      this.utter(['CC_nodeBeeMaker', '左脸归我们！'], { hold: 1.5 }),
      this.utter(['CC_nodeBeeMaker1', '那右脸归我们！']),
    );
  }
}
