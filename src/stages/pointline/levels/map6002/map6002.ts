import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a hut. The cat would rather have a star, which is only one swap away and leaves the door shut. */
export class map6002 extends FixedTangleLevel {}
