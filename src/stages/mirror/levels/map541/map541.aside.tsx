import { backOut, jumpTo, on, put, scaleTo } from '@/engine';
import { Aside, appear, GROUND_Y, Sign, sound } from '@/level/kit';
import type { map541 } from './map541';

const CLANG_SOUND = 130;

/** The answer to the riddle puts itself up beside the winner. */
export const Answer = () => (
  <>
    <node name="answer" x={200} y={GROUND_Y} active={false}>
      <Sign x={0} y={0} text="路障最硬" />
    </node>
    <PutsItselfUp />
  </>
);

class PutsItselfUp extends Aside {
  override atWin(level: map541) {
    const { luZhang: cone, nodeRole: hero } = level;
    const board = level.find('answer')!;
    return [
      on(cone, put({ x: hero.x - 260, y: GROUND_Y, opacity: 255 })),
      appear(cone),
      on(cone, jumpTo(0.5, hero.x - 105, GROUND_Y, 60)),
      sound(CLANG_SOUND),
      appear(board),
      on(board, put({ scale: 0 }), scaleTo(0.4, 1).ease(backOut)),
    ];
  }
}
