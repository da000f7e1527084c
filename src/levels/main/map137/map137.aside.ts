/*
 * Adds the byplay around level 137, as one list of actions for the stretch of play and one for the
 * win. During play the safe and the glass exhibit wait for their cues beside the main line, which
 * goes on once the door is active and moves the fake key into the level itself. The win scene
 * relies on that move: it measures the key's way to the door in the same coordinates as that of
 * the exhibits.
 */
import {
  all,
  call,
  delay,
  fadeOut,
  forever,
  jumpBy,
  jumpTo,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  until,
} from '@/engine';
import { Aside, appear, GROUND_Y, play, say, sound, walkTo } from '@/level/kit';
import type { map137 } from './map137';

/** Pixels and seconds of a hop. */
const HOP = { way: 70, height: 34, seconds: 0.3 };

/** The key on show is as fed up with the museum as he is, and so is whatever else stands there. */
export class AllLeave extends Aside {
  override during(level: map137) {
    const { nodeProp1: glass, nodeKeyFalse: key, nodeDoorEnd: door } = level;
    const safe = level.nodeBaoXiangXiang.node;
    // Less than 80 px aside and higher than its top: with the glass at x = -280, the safe must
    // hang between -360 and -200.
    const isAbove = () => Math.abs(safe.x - glass.x) < 80 && safe.y > glass.y + glass.height;
    return [
      meanwhile(
        until(() => safe.y > GROUND_Y + 60),
        say(safe, '放我下来！\n保险箱也恐高！'),
      ),
      meanwhile(until(isAbove), say(glass, '别砸！我是假的！')),
      until(() => door.active),
      call(() => key.moveInto(level)),
      on(key, jumpTo(0.5, glass.x - 75, GROUND_Y + 22, 90)),
      meanwhile(say(key, '等等我！\n我也要离开艺术馆！', { at: { x: 0, y: 80 }, toThe: 'right' })),
      on(key, forever(jumpBy(0.4, 0, 0, 26))),
    ];
  }

  /** He has left the door open. Then the guard makes his round. */
  override atWin(level: map137) {
    const { nodeKeyFalse: key, nodeDoorEnd: door, nodeBaoAn: guard, nodeGou: dog } = level;
    const exhibits = [1, 2, 3, 4].map((number) => level.find(`CC_nodeProp${number}`)!);
    const leave = (thing: Node, i: number) => {
      // 150 px to the door make ceil(150 / 70) = 3 hops in 0.9 s, so none is longer than 70 px.
      const hops = Math.ceil(Math.abs(thing.x - door.x) / HOP.way);
      return meanwhile(
        delay(i * 0.35),
        sound(121),
        on(thing, jumpTo(hops * HOP.seconds, door.x, GROUND_Y, HOP.height, hops)),
        on(thing, all(scaleTo(0.25, 0.4), fadeOut(0.25))),
      );
    };
    // Guard and dog each cover 720 px at the same speed, which keeps the dog 80 px behind.
    return [
      ...[key, ...exhibits].map(leave),
      delay(1),
      appear(guard, dog),
      on(guard, put({ x: door.x + 1050 })),
      on(dog, put({ x: door.x + 1130 })),
      all(
        walkTo(guard, door.x + 330, { speed: 260 }),
        walkTo(dog, door.x + 410, { speed: 260, gait: 'move' }),
      ),
      play(guard, 'jingxia'),
    ];
  }
}
