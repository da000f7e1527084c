import { on, quadIn, tweenTo, until } from '@/engine';
import { Aside, overlaps, say, sound } from '@/level/kit';
import type { map526 } from './map526';

const TOPPLE_SOUND = 252;

/** Where the tree of the main line leads to. */
export class PaintedDoor extends Aside {
  override during(level: map526) {
    const hero = level.nodeRole;
    const door = level.find('paintedDoor')!;
    return [
      until(() => overlaps(hero, door)),
      on(door, tweenTo(0.3, { scaleY: 0.08 }).ease(quadIn)),
      sound(TOPPLE_SOUND),
      say(hero, '门是画的？！'),
    ];
  }
}
