import { until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, say } from '@/level/kit';
import { POOL } from '@/sets/pool';

/** Even at the bottom of an empty pool he floats. */
export class Buoyant extends Aside {
  override during({ nodeRole: hero }: mapBase) {
    return [
      until(() => hero.y < POOL.water + 10),
      say(hero, '沉不下去！\n就是水太少……', { hold: 2.5 }),
    ];
  }
}
