import { until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, say } from '@/level/kit';

/** Height at which he misses something to bump into. */
const TOO_HIGH = 2500;

export class Regret extends Aside {
  override during({ nodeRole: hero }: mapBase) {
    return [
      until(() => hero.y > TOO_HIGH),
      say(hero, '头顶怎么没东西挡一下！', { hold: 2, at: { x: 0, y: 44 } }),
    ];
  }
}
