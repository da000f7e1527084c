import { delay, later, meanwhile, moveBy, on, put, until } from '@/engine';
import { Aside, appear, hush, lastWord, say, vanish, whenever } from '@/level/kit';
import type { map105 } from './map105';

/** Pixels that a gust blows. */
const GUST = 1050;

/** It is too hot to sleep without his fan. In the end he likes to be chased by it. */
export class HotNight extends Aside {
  override during(level: map105) {
    const { nodeRole: hero, nodeBed: bed, nodeMonster } = level;
    const isCaughtAtOnce = () => nodeMonster[0].active;
    return [
      meanwhile(delay(0.8), say(hero, '好闷热，\n我的风扇呢？', { hold: 1.6 })),
      whenever(
        () => bed.isTaken,
        hush(hero),
        until(() => !bed.isTaken),
        later(() => say(hero, isCaughtAtOnce() ? '吓醒了……' : '第二只怪物\n好眼熟……')),
      ),
    ];
  }

  override atWin({ nodeWind: wind, nodeRole: hero, nodeBed: bed }: map105) {
    return [
      on(wind, put({ x: wind.x + GUST })),
      appear(wind),
      on(wind, moveBy(0.8, -GUST, 0)),
      vanish(wind, bed.sign),
      lastWord(hero, '再追一圈嘛……\n好凉快~', { at: { x: 40, y: 40 }, toThe: 'right' }),
    ];
  }
}
