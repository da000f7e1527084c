import { BeeLevel } from '@/stages/line/kit';

/** Nothing lies over the place for a lid. */
const IN_THE_SAND = { at: { x: 136, y: -10 }, toThe: 'right' } as const;

/** The hero rides a cloud, where no stroke can follow. It is the bees that must be shut in. */
export class map3056 extends BeeLevel {
  override advice = '罩不住我，就罩别的嘛';
  override taunt = ['CC_nodeBeeMaker', '轻飘飘的，哪拦得住？', IN_THE_SAND] as const;
  override cheer = ['CC_nodeBeeMaker', '谁把井盖盖上了？', IN_THE_SAND] as const;

  override init(): void {
    this.greet(1.2, this.utter('飞这么高，罩子都够不着我！'));
  }
}
