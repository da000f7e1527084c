import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map066 } from './map066';

/** x at which he stands before the first bather. */
const AT_THE_SPRING = 90;

/** Nothing frightens a bather out of the water, he says. */
export class FullHouse extends Aside {
  override during(level: map066) {
    const { nodeRole: hero, nodeEnemy: bathers } = level;
    return [
      until(() => hero.x > AT_THE_SPRING || level._bEmpty),
      say(bathers[1], '满了！吓死我也不出去'),
    ];
  }
}
