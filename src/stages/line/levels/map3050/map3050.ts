import { BeeLevel } from '@/stages/line/kit';

/** The hero sits in a ditch beside a windmill, whose sails are in the way of a dome. A flat lid lies below them. */
export class map3050 extends BeeLevel {}
