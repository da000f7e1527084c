import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  moveBy,
  on,
  put,
  repeat,
  Skeleton,
  scaleTo,
  seq,
} from '@/engine';
import { face, freeHero, lockHero, say, sound, vanish, walkTo } from '@/level/kit';
import { rocking } from '@/sets/doubles';
import type { map532 } from './map532';

const HEART_SOUND = 121;
/** Where he stands before her, and the px/s at which he hurries there. */
const DOORSTEP = -330;
const EAGER = 220;
/** So many rattle the door harder than one would: by 10 degrees. */
const CROWD = 10 / 3;

export const swingDoor = (level: map532, movement: 'open' | 'close'): Action =>
  call(() => level.nodeMenSpineBegin.getComponent(Skeleton)!.setAnimation(movement, false));

function playMenSpineAni({ nodeMenSpineBegin: door }: map532): Action {
  const rock = seq(...rocking(CROWD));
  const home = { x: door.x, y: door.y, angle: 0 };
  return on(door, moveBy(0.2, 0, 20), delay(0.2), repeat(3, rock), moveBy(0.2, 0, -20), put(home));
}

/** She takes him at his word, and in to her friends. So many get up that the door rocks. */
export function visit(level: map532): Action[] {
  const { nodeRole: hero, nodeGirl: girl } = level;
  return [
    vanish(level.nodeLabel),
    lockHero(),
    sound(HEART_SOUND),
    meanwhile(on(level.nodeGirlHeart, scaleTo(0.5, 0.5))),
    walkTo(hero, DOORSTEP, { speed: EAGER }),
    face(hero, 'left'),
    delay(0.5),
    all(on(girl, fadeOut(0.3)), on(hero, fadeOut(0.3))),
    vanish(girl),
    swingDoor(level, 'close'),
    delay(0.3),
    meanwhile(say(level.nodeMenBegin, '朋友们，\n都来帮忙！', { hold: 1.6 })),
    all(playMenSpineAni(level), delay(2.3)),
    swingDoor(level, 'open'),
    face(hero, 'right'),
    on(hero, put({ x: girl.x }), delay(0.3), fadeIn(0.3)),
    freeHero(),
  ];
}
