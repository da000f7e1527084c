import { bounceOut, call, moveTo, on, put } from '@/engine';
import { Aside, appear, lastWord, sound } from '@/level/kit';
import type { map548 } from './map548';

/** One hat comes back for the applause, and lands on his head. */
export class TakesABow extends Aside {
  override atWin({ nodeRole: hero, nodeMagicHat: [hat], nodeLayer: front }: map548) {
    const top = hero.y + 92 * hero.scaleY;
    return [
      call(() => hat.stopAllActions()),
      call(() => hat.moveInto(front)),
      on(hat, put({ x: hero.x, y: top + 330 })),
      appear(hat),
      on(hat, moveTo(0.7, hero.x, top).ease(bounceOut)),
      sound(134),
      lastWord(hero, '帽子戏法，\n谢谢大家！', { at: { x: -60, y: 70 }, toThe: 'left' }),
    ];
  }
}
