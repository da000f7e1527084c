import { DOWN, UfoLevel } from '@/stages/line/kit';

/** There is only one shore. A slope that reaches out over the sea needs a counterweight on land. */
export class map3041 extends UfoLevel {
  override advice = '岸上那头得压重一点';
  override drop = { velocity: DOWN };
}
