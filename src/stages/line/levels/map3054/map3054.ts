import { BeeLevel } from '@/stages/line/kit';

/** A shelter that is open at both ends, and a hive at each: the one stroke has to go over its roof. */
export class map3054 extends BeeLevel {}
