import { BeeLevel } from '@/stages/line/kit';

/** The islands beside the pillar rise and sink, and carry no dome. A narrow sleeve needs only his head. */
export class map3055 extends BeeLevel {
  override advice = '两边的岛可靠不住';
  override taunt = ['CC_nodeBeeMaker', '左脸右脸都叮到啦！'] as const;
  override cheer = '高处不胜……蜂啊';

  override init(): void {
    this.greet(
      1.2,
      this.utter(['CC_nodeBeeMaker', '左脸归我们！'], { hold: 1.5 }),
      this.utter(['CC_nodeBeeMaker1', '那右脸归我们！']),
    );
  }
}
