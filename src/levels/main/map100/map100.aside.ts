import { meanwhile, moveTo, on, quadOut } from '@/engine';
import { Aside, lastWord, overlaps, say, standsAt, whenever } from '@/level/kit';
import type { map100 } from './map100';

/** Of the genie beside the exit. */
const GENIE_Y = -90;

/** The lock is proud of being new, and good service wants to be praised. */
export class GoodService extends Aside {
  override during(level: map100) {
    const { nodeRole: hero, nodeLock: lock, nodeRefresh: token } = level;
    const door = lock.parent!;
    const isLocked = () => lock.opacity === 255 && !level._bDropKey;
    return [
      meanwhile(whenever(() => isLocked() && standsAt(hero, door), say(hero, '锁上了……'))),
      whenever(() => overlaps(token, door), say(lock, '别刷我，\n我是新的！')),
    ];
  }

  override atWin({ nodeRole: hero, nodeHuGoodSpine: genie }: map100) {
    return [
      on(genie, moveTo(0.6, hero.x - 170, GENIE_Y).ease(quadOut)),
      lastWord(genie, '都刷新了，\n刷个好评呗~', { at: { x: -66, y: 46 }, toThe: 'left' }),
    ];
  }
}
