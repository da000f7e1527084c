import { delay, jumpTo, meanwhile, on, put, until } from '@/engine';
import { Aside, lastWord, say } from '@/level/kit';
import type { map147 } from './map147';

/** The moon comes by once more, far away: from so far left to so far right. */
const ORBIT = { x: 640, y: 60 };

/** She waits up there, whatever becomes of her moon. */
export class Waiting extends Aside {
  override during({ nodeMoon: moon, nodeGirl: girl }: map147) {
    const { x, y } = ORBIT;
    return [
      delay(0.8),
      say(girl, '快上来呀！', { hold: 1.5 }),
      until(() => moon.x > 600),
      on(moon, put({ x: -x, y, scale: 0.4 })),
      meanwhile(delay(0.3), say(girl, '救命！\n我成卫星啦——', { hold: 1.2, below: true })),
      on(moon, jumpTo(1.9, x, y, 60)),
    ];
  }

  override atWin({ nodeGirl: girl }: map147) {
    return [lastWord(girl, '上来容易……\n咱俩怎么下去？')];
  }
}
