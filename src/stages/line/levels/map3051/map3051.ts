import { BeeLevel } from '@/stages/line/kit';

/** Bees from above and below, and a stroke as light as a feather: only a closed ring stays on. */
export class map3051 extends BeeLevel {
  override strokeDensity = 0.01;
}
