import { on, put } from '@/engine';
import { Aside, face, GROUND_Y, hopTo, lastWord, play } from '@/level/kit';
import type { map077 } from './map077';

/** x from which he comes back, and pixels from the exit to where he lands. */
const LANDING = { from: 640, beside: 190 };

/** In the end the prankster is back from his own flight, on the other side. */
export class RoundTheWorld extends Aside {
  override atWin(level: map077) {
    const { nodeDoorEnd: exit } = level;
    const { node: prankster } = level.nodeRoleMonster;
    const from = -Math.sign(prankster.x) * LANDING.from;
    const x = exit.x - Math.sign(exit.x) * LANDING.beside;
    return [
      on(prankster, put({ x: from, y: 0 })),
      hopTo(prankster, level, { x, y: GROUND_Y, seconds: 1, height: 60 }),
      face(prankster, exit),
      play(prankster, 'idle'),
      lastWord(prankster, '飞了一圈……\n地球真是圆的', { at: { x: 0, y: 84 } }),
    ];
  }
}
