import { call, on, tweenTo } from '@/engine';
import { Aside, appear, lastWord, setBodily } from '@/level/kit';
import type { map127 } from './map127';

/** Above the first height it has been charmed up to be his step. At the second one it is at its tallest. */
const HEIGHT = { step: -210, tall: -150 };

/** Whoever used the snake as a step hears about it, and whoever didn't as well. */
export class SnakeSpeaksUp extends Aside {
  override atWin({ nodeSnake: { node: snake }, nodeGaiZi: lid }: map127) {
    const line =
      snake.y > HEIGHT.step ? '我是来跳舞的，\n不是当台阶的！' : '不踩我？\n我可比那玩意稳！';
    return [
      // It lifts nothing that lies beside its hole.
      call(() => setBodily(snake.find('cap')!, false)),
      appear(snake),
      on(lid, tweenTo(0.2, { x: snake.x + 50 })),
      on(snake, tweenTo(0.4, { y: Math.max(snake.y, HEIGHT.tall) })),
      lastWord(snake, line, { at: { x: -30, y: 136 }, toThe: 'left' }),
    ];
  }
}
