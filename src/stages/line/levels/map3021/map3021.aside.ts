import { call, delay } from '@/engine';
import { Aside, lastWord, play, sound } from '@/level/kit';
import { bodyOf } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import type { map3021 } from './map3021';

const CRACK = 242;
/** How it comes off the wall. */
const FALL = { linearVelocity: { x: -260, y: 200 }, angularVelocity: 4, gravityScale: 3 };

/** Whose throw broke the old one shows when the new one comes down, too. */
export class Backboard extends Aside {
  override atWin(level: map3021) {
    const strokes = level.context.gameSceneRef.getComponentsInChildren(PhysicLine);
    const comeOff = () => {
      for (const { node, bEnd } of strokes) if (bEnd) Object.assign(bodyOf(node), FALL);
    };
    return [
      delay(0.6),
      sound(CRACK),
      call(comeOff),
      play(level.nodeGuard, 'jingxia', 'idle'),
      delay(0.6),
      lastWord(level.nodeGuard, '第二块了！赔！'),
    ];
  }
}
