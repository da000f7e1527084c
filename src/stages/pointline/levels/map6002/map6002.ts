import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a hut. */
export class map6002 extends FixedTangleLevel {}
