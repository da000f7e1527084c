import { ChargeClimb } from '@/stages/climbing/kit';

/** Out of a crater, with charged jumps. */
export class map1004 extends ChargeClimb {}
