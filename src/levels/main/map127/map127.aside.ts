import { call, delay, on, tweenTo } from '@/engine';
import { Aside, appear, lastWord, say, setBodily, standsAt, whenever } from '@/level/kit';
import type { map127 } from './map127';

/** Above the first height it has been charmed up to be his step. At the second one it is at its tallest. */
const HEIGHT = { step: -210, tall: -150 };
/** Pixels from its hole within which a tune is meant for it. */
const EARSHOT = 150;

/** It wants a lamp. Whoever used it as a step hears about it, and whoever didn't as well. */
export class SnakeSpeaksUp extends Aside {
  override during(level: map127) {
    const { nodeRole: hero, nodeGaiZi: lid, nodeHuGood: lamp, nodeTop: street } = level;
    const isCalled = () => level._bChuiDiZi && standsAt(hero, lid, EARSHOT);
    const refusal = say(lid, '没灯照着你，\n我才不出来！');
    return [whenever(() => isCalled() && lamp.parent !== street, delay(0.5), refusal)];
  }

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
