import { call, jumpTo, on, put, until } from '@/engine';
import { Aside, GROUND_Y, lastWord, say, setBodily, sound } from '@/level/kit';
import type { map546 } from './map546';

const SPRING_SOUND = 141;

/** The label still lifts him to where the road was in the main line. */
export class OldRoad extends Aside {
  override during({ nodeRole: hero, nodeShaft: shaft }: map546) {
    return [until(() => hero.y > 100 && hero.x < shaft.x + 100), say(hero, '上面的木板没了！')];
  }
}

/** The spring throws what is left of the label after him. */
export class LabelFollows extends Aside {
  override atWin({ nodeLvPanel: panel, nodeRole: hero }: map546) {
    const x = hero.x - 125;
    return [
      call(() => setBodily(panel, false)),
      on(panel, put({ x: x - 100, y: GROUND_Y - 260, angle: 0 })),
      sound(SPRING_SOUND),
      on(panel, jumpTo(0.9, x, GROUND_Y + panel.height / 2, 190)),
      lastWord(panel, '等等我！没了牌子\n谁知道这是第几关？', {
        at: { x: 0, y: 36 },
        toThe: 'left',
      }),
    ];
  }
}
