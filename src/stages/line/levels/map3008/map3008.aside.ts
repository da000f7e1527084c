import { all, delay, jumpTo, on } from '@/engine';
import { Aside, BESIDE_EXIT, hush, lastWord, play, setBodily } from '@/level/kit';
import type { map3008 } from './map3008';

/** Where they queue up in front of the door. */
const QUEUE = { x: [188, 262], y: -220 };

/** They are after him, wherever there is more of this. */
export class Queue extends Aside {
  override atWin({ nodeRole: hero, nodeMonster1, nodeMonster2 }: map3008) {
    const monsters = [nodeMonster1, nodeMonster2];
    for (const monster of monsters) setBodily(monster, false);
    return [
      lastWord(hero, '他俩没跟来吧？', BESIDE_EXIT.left),
      delay(1),
      hush(hero),
      ...monsters.map((one) => play(one, 'idle')),
      all(...monsters.map((one, i) => on(one, jumpTo(0.6 + i * 0.2, QUEUE.x[i], QUEUE.y, 90)))),
      lastWord(nodeMonster1, '门里也有滑滑梯吗？'),
    ];
  }
}
