import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a hammock between two nails. */
export class map6001 extends FixedTangleLevel {}
