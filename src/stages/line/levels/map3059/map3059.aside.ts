import { delay, until } from '@/engine';
import { Aside, playOnce } from '@/level/kit';
import type { map3059 } from './map3059';

/** The door opens when the bees come. */
export class OpensForBees extends Aside {
  override during(level: map3059) {
    return [
      until(() => level._bGameStart),
      delay(0.5),
      playOnce(level.find('CC_nodeHat')!, 'open'),
    ];
  }
}
