import { delay, later, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map5009 } from './map5009';

/** In the middle of the race he sees how it goes. */
export class RiderLooksAround extends Aside {
  override during(level: map5009) {
    const isAhead = () => level.eggTouchedMa === level.heiTouchedMa;
    return [
      until(() => !!level.eggTouchedMa),
      delay(2.3),
      later(() => say(level.nodeEgg, isAhead() ? '一匹黑马！' : '是我太重了吗……', { hold: 2 })),
    ];
  }
}
