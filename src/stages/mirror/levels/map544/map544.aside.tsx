import { bounceOut, call, moveTo, on, put, until } from '@/engine';
import { Aside, appear, GROUND_Y, lastWord, Picture, remark, sound } from '@/level/kit';
import type { map544 } from './map544';

const THUD_SOUND = 134;

/** Nobody knows where it has been. */
export const SpareKey = () => (
  <>
    <Picture name="spare" path="2d/game/common/key" active={false} />
    <ComesTooLate />
  </>
);

class ComesTooLate extends Aside {
  override during({ nodeRole: hero }: map544) {
    return [
      until(() => hero.y < GROUND_Y - 30),
      call(() => remark(hero, '东西能回来，\n我可不能……')),
    ];
  }

  override atWin(level: map544) {
    const spare = level.find('spare')!;
    const x = level.nodeRole.x - 66;
    return [
      on(spare, put({ x, y: GROUND_Y + 330 })),
      appear(spare),
      on(spare, moveTo(0.8, x, GROUND_Y + 20).ease(bounceOut)),
      sound(THUD_SOUND),
      lastWord(spare, '我是备用钥匙……\n是不是来晚了？', { at: { x: 0, y: 30 }, toThe: 'left' }),
    ];
  }
}
