import { call, delay, until } from '@/engine';
import { Aside, BESIDE_EXIT, hush, lastWord } from '@/level/kit';
import type { map3019 } from './map3019';

/** The gunman above the door: to his left, clear of the ribbon. */
const FROM_THE_ROOF = { at: { x: -70, y: 10 }, toThe: 'left', below: true } as const;

/** So low he is on the street. In so many seconds he is at the door, unless he treads along in a ring. */
const STREET = -200;
const LATE = 5;

/** Nobody has been hurt: it was a film. */
export class Film extends Aside {
  override during(level: map3019) {
    return [until(() => level.nodeRole.y < STREET), delay(LATE), call(() => level.complain())];
  }

  override atWin({ nodeRole: hero, nodeMonster }: map3019) {
    return [
      lastWord(hero, '导演，这条过了吧？', BESIDE_EXIT.left),
      delay(1.5),
      hush(hero),
      lastWord(nodeMonster[1], '过了！收工，领盒饭！', FROM_THE_ROOF),
    ];
  }
}
