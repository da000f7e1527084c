import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a fish on a line. The swap that frees the most threads at the start leads nowhere. */
export class map6003 extends FixedTangleLevel {}
