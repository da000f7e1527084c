import { call, on, put, quadOut, tweenTo } from '@/engine';
import { Aside, lastWord, setBodily } from '@/level/kit';
import type { map057 } from './map057';

/** One of the children rolls back in from the right for a last word. */
export class SoreLoser extends Aside {
  override atWin({ nodeMonster: [child] }: map057) {
    const leave = () => {
      setBodily(child, false);
      child.stopAllActions();
    };
    return [
      call(leave),
      on(child, put({ x: 760 }), tweenTo(0.9, { x: 285 }).ease(quadOut)),
      lastWord(child, '等我长高了，\n再来抢！', { at: { x: -20, y: 32 }, toThe: 'left' }),
    ];
  }
}
