import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map013 } from './map013';

/** The road goes on for ever, but the door doesn't. */
export class LooksBack extends Aside {
  override during(level: map013) {
    const { nodeRole: hero, nodeDoorEnd: door } = level;
    return [
      until(() => level._bHoldDoor && Math.abs(hero.x - door.x) > 1000),
      say(hero, '门停在后面，\n早没影了！'),
    ];
  }
}
