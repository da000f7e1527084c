/*
 * After the win, puts the pot 190 px left of the exit and moves it there in four hops of 26 px. It
 * has covered 104 px after 1.6 seconds, stops 86 px short of the door and speaks.
 */
import { delay, jumpBy, on, put, repeat, seq } from '@/engine';
import { Aside, lastWord } from '@/level/kit';
import type { map530 } from './map530';

/** The potted plant gets there, too. */
export class InchByInch extends Aside {
  override atWin(level: map530) {
    const pot = level.find('pot')!;
    const { x, y } = level.nodeDoorEnd.node;
    return [
      on(pot, put({ x: x - 190, y }), repeat(4, seq(jumpBy(0.25, 26, 0, 18), delay(0.15)))),
      lastWord(pot, '一寸一寸地，\n我也挪到啦！', { at: { x: 0, y: 66 }, toThe: 'left' }),
    ];
  }
}
