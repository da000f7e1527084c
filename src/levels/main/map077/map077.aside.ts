import { on, put } from '@/engine';
import { Aside, face, GROUND_Y, hopTo, lastWord, play, say, whenever } from '@/level/kit';
import { screen } from '@/shell/frame/screen';
import type { map077 } from './map077';

/** x from which he comes back, and pixels from the exit to where he lands. */
const LANDING = { from: 640, beside: 190 };

/** The globe knows where the hero is. In the end the prankster is back from his own flight, on the other side. */
export class RoundTheWorld extends Aside {
  override during(level: map077) {
    const hero = level.nodeRole;
    const isOutOfSight = () => Math.abs(hero.x) > screen.fullWidth / 2 + hero.width;
    const atPole = { hold: 0.8, at: { x: 0, y: 140 } };
    return [whenever(isOutOfSight, say(level.find('globe')!, '他绕到我背面啦', atPole))];
  }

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
