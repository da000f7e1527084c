import { delay, on, put, until } from '@/engine';
import { Aside, knockDown, lastWord, relax, say, walkTo } from '@/level/kit';
import type { map073 } from './map073';

/** The opponent has a big mouth, and comes to the ceremony. */
export class Champion extends Aside {
  override during(level: map073) {
    const champion = level.nodeMonster;
    return [
      delay(1.2),
      say(champion, '就你那破冰，\n滑得到我这儿？', { hold: 2 }),
      until(() => level._bCrash),
      knockDown(champion, { pop: false }),
      say(champion, '我的壶！！'),
    ];
  }

  override atWin({ nodeMonster: champion }: map073) {
    return [
      on(champion, put({ x: 780 })),
      relax(champion),
      walkTo(champion, 950, { speed: 260 }),
      lastWord(champion, '恭喜我，亚军！\n……一共两个人', { at: { x: -40, y: 60 }, toThe: 'left' }),
    ];
  }
}
