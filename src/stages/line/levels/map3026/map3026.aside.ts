import { all, call, moveBy, on, sineOut, until } from '@/engine';
import { Aside, lastWord, remark } from '@/level/kit';
import { AWAY, BESIDE_THEM, type map3026 } from './map3026';

/** x from which he reads the last sign. */
const LAST_SIGN = 235;

/** The sparrows come to see on what they have been sitting. */
export class Birds extends Aside {
  override during({ nodeRole: hero, nodeDoorEnd: door }: map3026) {
    return [
      until(() => hero.x > LAST_SIGN && hero.y < door.y - 100),
      call(() => remark(hero, '“没了”？什么没了——')),
    ];
  }

  override atWin({ nodeBirds: birds }: map3026) {
    const [x, y] = AWAY;
    return [
      all(...birds.children.map((bird) => on(bird, moveBy(0.7, -x, -y).ease(sineOut)))),
      lastWord(birds, '啾？！原来是扇门？', BESIDE_THEM),
    ];
  }
}
