import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map069 } from './map069';

/** Seconds of Cupid's way down. */
const DESCENT = 1;

export class Matchmaker extends Aside {
  override during({ nodeGod: cupid }: map069) {
    // His words leave the other god and the hero in sight.
    const beside = { at: { x: 86, y: 10 }, toThe: 'right' } as const;
    return [until(() => cupid.active), delay(DESCENT), say(cupid, '想让谁动心呀？', beside)];
  }
}
