import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a sweet in its wrapper. */
export class map6003 extends FixedTangleLevel {}
