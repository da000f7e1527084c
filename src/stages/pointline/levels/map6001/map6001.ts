import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a flag with a seam. */
export class map6001 extends FixedTangleLevel {}
