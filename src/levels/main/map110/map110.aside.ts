import { call, on, put, quadIn, tweenTo } from '@/engine';
import { kickUpDust } from '@/level/hero/dust';
import { Aside, appear, GROUND_Y, lastWord, play } from '@/level/kit';
import type { map110 } from './map110';

/** What goes up comes down, and is thirsty. */
export class BackForMore extends Aside {
  override atWin({ nodeMonster3: customer, nodeRole: hero }: map110) {
    return [
      on(customer, put({ x: hero.x - 118, y: 420 })),
      appear(customer),
      on(customer, tweenTo(0.6, { y: GROUND_Y }).ease(quadIn)),
      call(() => kickUpDust(customer)),
      play(customer, 'idle'),
      lastWord(customer, '上天的感觉！\n再来一瓶！', { at: { x: -14, y: 82 }, toThe: 'left' }),
    ];
  }
}
