import { SidewaysClimb } from '@/stages/climbing/kit';

/** Green hills in which nothing is as harmless as it looks. */
export class map1001 extends SidewaysClimb {}
