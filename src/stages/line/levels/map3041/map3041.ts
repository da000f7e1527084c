import { DOWN, UfoLevel } from '@/stages/line/kit';

/** There is only one shore. A slope that reaches out over the sea needs a counterweight on land. */
export class map3041 extends UfoLevel {
  override drop = { velocity: DOWN };
}
