import { BeeLevel } from '@/stages/line/kit';

/** A mower clears away whatever stands before the cave. A curtain hangs from its roof instead. */
export class map3057 extends BeeLevel {}
