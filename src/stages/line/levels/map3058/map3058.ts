import { BeeLevel } from '@/stages/line/kit';

/** On a stair a dome of two equal legs tips over. */
export class map3058 extends BeeLevel {}
