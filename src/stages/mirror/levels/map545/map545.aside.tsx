import { delay, meanwhile, on, Sprite, tweenTo, until } from '@/engine';
import { Aside, GROUND_Y, say, sound } from '@/level/kit';
import type { map545 } from './map545';

/** Where the ice cracks a little even under a careful hero, and what he whispers. */
const CREAKS = [
  { x: -90, size: { width: 40, height: 25 }, line: '小心……' },
  { x: 30, size: { width: 60, height: 37 }, line: '再小心……' },
  { x: 150, size: { width: 80, height: 50 }, line: '别裂别裂……' },
];
const CRACK_SOUND = 125;

/** They only give him a fright. */
export const Creaks = () => (
  <>
    {CREAKS.map(({ x }) => (
      <node name={`creak${x}`} x={x} y={GROUND_Y} anchorY={1}>
        <Sprite path="2d/map545/crack" sizeMode="custom" />
      </node>
    ))}
    <Frighten />
  </>
);

class Frighten extends Aside {
  override during(level: map545) {
    const hero = level.nodeRole;
    const warden = level.find('warden')!;
    const creaks = CREAKS.flatMap(({ x, size, line }) => [
      until(() => hero.x > x),
      sound(CRACK_SOUND),
      meanwhile(say(hero, line, { hold: 0.5, below: true })),
      on(level.find(`creak${x}`)!, tweenTo(0.2, size)),
    ]);
    return [
      delay(1),
      meanwhile(say(warden, '冰很薄，\n要小心！', { hold: 2 })),
      until(() => level._bXiaoXin),
      ...creaks,
      say(warden, '够小心！\n过去吧'),
    ];
  }
}
