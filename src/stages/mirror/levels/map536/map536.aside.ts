import { call, on, put } from '@/engine';
import { Aside, lastWord, play, walkTo } from '@/level/kit';
import type { map536 } from './map536';

/** He wanted something round, and has found the largest: off on the right, back on the left. */
export class RoundTrip extends Aside {
  override atWin({ nodeMonster: monster, nodeRole: hero }: map536) {
    return [
      call(() => monster.stopAllActions()),
      on(monster, put({ x: hero.x - 420 })),
      walkTo(monster, hero.x - 150, { speed: 260 }),
      play(monster, 'dance'),
      lastWord(monster, '转了一圈又回来啦！\n原来地球也是圆的！', {
        at: { x: -70, y: 110 },
        toThe: 'left',
      }),
    ];
  }
}
