import { BeeLevel } from '@/stages/line/kit';

/** A mower clears away whatever stands before the cave. A curtain hangs from its roof instead. */
export class map3057 extends BeeLevel {
  override taunt = ['CC_nodeHat', '让一让，割草呢！'] as const;
  override cheer = '割草声，真助眠~';
}
