import { all, delay, moveBy, on, quadIn, sineInOut, tweenFloat, tweenTo, until } from '@/engine';
import { Aside, hush, lastWord, say, sound } from '@/level/kit';
import { type map3006, OUT_OF_THE_CAB } from './map3006';

/** x at which the load can't hit him any more. */
const SAFE = 300;
/** Pixels: from the door's foot up to the hook that grips it, and from there to where that loses it. */
const GRIP = 128;
const LIFT = 115;
const SOUND = { grip: 242, thud: 134 };

/** The crane's driver means well. In the end it is the hero who comes down from on high. */
export class Driver extends Aside {
  override during(level: map3006) {
    const { nodeDriver: driver, nodeRole: hero } = level;
    return [
      until(() => level._bGameStart),
      say(driver, '哎呀，手滑了！', OUT_OF_THE_CAB),
      until(() => hero.x > SAFE),
      say(driver, '呼，没砸着！', OUT_OF_THE_CAB),
    ];
  }

  override atWin(level: map3006) {
    const door = level.find('CC_nodeDoorEnd')!;
    const jib = level.find('CC_nodeJib')!;
    const trolley = level.find('CC_nodeTrolley')!;
    const [hook, rope] = [trolley.find('hook')!, trolley.find('rope')!];
    const grip = door.y + GRIP;
    const reel = (seconds: number, from: number, to: number) =>
      tweenFloat(seconds, from, to, (y) => {
        hook.y = y;
        rope.height = Math.max(0, rope.y - y - hook.height);
      }).ease(sineInOut);
    return [
      on(jib, tweenTo(0.5, { scaleX: -1 }).ease(sineInOut)),
      all(
        on(trolley, tweenTo(0.5, { x: jib.x - door.x }).ease(sineInOut)),
        reel(0.5, hook.y, grip),
      ),
      sound(SOUND.grip),
      all(on(door, moveBy(0.9, 0, LIFT).ease(sineInOut)), reel(0.9, grip, grip + LIFT)),
      lastWord(level.nodeDriver, '我送你！这回抓牢了！', OUT_OF_THE_CAB),
      delay(1),
      hush(level.nodeDriver),
      on(door, moveBy(0.4, 0, -LIFT).ease(quadIn)),
      sound(SOUND.thud),
      lastWord(level.nodeRole, '高空坠物……是我！'),
    ];
  }
}
