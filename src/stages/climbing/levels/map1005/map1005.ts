import { ChargeClimb } from '@/stages/climbing/kit';

/** From the launch pad to the stars, with charged jumps. */
export class map1005 extends ChargeClimb {}
