import { BeeLevel } from '@/stages/line/kit';

/** The hero rides a cloud, where no stroke can follow. It is the bees that must be shut in. */
export class map3056 extends BeeLevel {
  override advice = '罩不住我，就罩别的嘛';
}
