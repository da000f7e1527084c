import { BeeLevel } from '@/stages/line/kit';

/** A mower clears away whatever stands before the cave. A curtain hangs from its roof instead. */
export class map3057 extends BeeLevel {
  override advice = '割草机见什么割什么，可割不到洞顶';
}
