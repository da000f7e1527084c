import { BeeLevel } from '@/stages/line/kit';

/** A swing of two storeys, whose chains let no dome over it. The upper one is the lid of a cup that stands on the ground. */
export class map3054 extends BeeLevel {}
