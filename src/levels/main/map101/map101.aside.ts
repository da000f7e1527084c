/*
 * Sends the hero to the nearer side of the cage after the win, hops him in and counts him, so the
 * label ends at 6/5.
 */
import { call, delay, jumpTo, on } from '@/engine';
import { Aside, face, setBodily, sound, walkTo } from '@/level/kit';
import type { map101 } from './map101';

const FOUND_SOUND = 330;

/** There are five to be found. The sixth comes of his own accord. */
export class TheSixth extends Aside {
  override atWin(level: map101) {
    const { nodeRole: hero, nodeCage: cage } = level;
    const side = hero.x < cage.x ? -1 : 1;
    const goIn = () => {
      setBodily(hero, false);
      // He changes parent before the jump, whose target 0, 0 is a point inside the cage.
      hero.moveInto(cage.find('inside')!);
    };
    return [
      walkTo(hero, cage.x + side * (cage.width / 2 + 30), { speed: 700 }),
      face(hero, cage),
      delay(0.3),
      call(goIn),
      on(hero, jumpTo(0.4, 0, 0, 50)),
      sound(FOUND_SOUND),
      call(() => level._count()),
    ];
  }
}
