import {
  backOut,
  call,
  color,
  delay,
  fadeOut,
  fadeTo,
  meanwhile,
  moveBy,
  on,
  put,
  quadIn,
  Sprite,
  scaleTo,
  until,
} from '@/engine';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { Aside, appear, FAR, lastWord, say, sound } from '@/level/kit';
import type { map018 } from './map018';

/** How dark it is at the beginning, and how much lighter each hour makes it. */
const NIGHT = 200;
const DAWN = 25;
const HOURS = [2, 3, 4, 5, 6, 7, 8, 9];
/** From behind the shutter. */
const WOKEN: Record<number, string> = {
  3: '谁大半夜\n拿头撞钟？',
  5: '别撞了，\n再睡五分钟！',
  8: '裤子！\n我裤子呢？！',
};
const SOUND = { shut: 205, sign: 107 };
/** Pixels that the sign drops, and where he looks out between the goods, seen from the door. */
const DROP = 260;
const SHOP_WINDOW = { x: 98, y: 58 };

/** Lies over the street, but not over those who are in it. It turns into day with the clock, and back again. */
export const Night = () => (
  <>
    <node
      name="night"
      zIndex={-80}
      width={2 * FAR}
      height={1100}
      color={color('#16204f')}
      opacity={NIGHT}
    >
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <ShopWakesUp />
  </>
);

class ShopWakesUp extends Aside {
  override during(level: map018) {
    const [night, door] = [level.find('night')!, level.nodeDoorEnd];
    return HOURS.flatMap((hour) => [
      until(() => Number(level.labelTime1.text) >= hour),
      meanwhile(on(night, fadeTo(0.4, NIGHT - DAWN * (hour - 1)))),
      ...(WOKEN[hour] ? [meanwhile(say(door, WOKEN[hour], { at: { x: 0, y: 196 } }))] : []),
    ]);
  }

  /** It was the middle of the night, after all. The shop shuts, and he is one of the goods. */
  override atWin(level: map018) {
    const { nodeRole: hero, _role: role, nodeDoorEnd: door, nodeDoorLock: sign } = level;
    return [
      on(level.find('night')!, fadeTo(0.6, NIGHT)),
      on(hero, fadeOut(0.15)),
      call(() => door.getComponent(GameDoorEnd)!.doClose()),
      sound(SOUND.shut),
      appear(sign),
      on(sign, put({ y: sign.y + DROP }), moveBy(0.35, 0, -DROP).ease(quadIn), delay(0.4)),
      sound(SOUND.sign),
      call(() => role.holdPose('dismayed')),
      on(role.spineRef, put({ ...SHOP_WINDOW, scale: 0 })),
      on(hero, put({ opacity: 255 })),
      on(role.spineRef, scaleTo(0.3, 0.56).ease(backOut), delay(0.4)),
      lastWord(level.find('cake')!, '你几点过期？', { at: { x: -66, y: -44 }, toThe: 'left' }),
    ];
  }
}
