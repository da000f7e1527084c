import {
  type Action,
  all,
  call,
  delay,
  jumpTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { fight, fling, hit, lockHero, lose, play, setBodily, vanish } from '@/level/kit';

/** Pixels beside the middle of the door and above its foot within which the hero is in the doorway. */
const DOORWAY = { beside: 20, height: 124 };
const KICKED = { height: 20, spin: 1800 };
/** Where the monster walks out of the picture, and his px/s. */
const ONWARD = { x: -770, speed: 200 };

const leafOf = (door: Node) => door.getComponentInChildren(GameDoor)!;

export function isInDoorway(hero: Node, door: Node): boolean {
  const above = hero.y - door.y;
  // Kicked away, the door flies over his head.
  const isAtItsHeight = above > -1 && above < DOORWAY.height;
  return leafOf(door).bOpened && Math.abs(hero.x - door.x) <= DOORWAY.beside && isAtItsHeight;
}

const slipIn = (who: Node, door: Node): Action =>
  seq(
    call(() => {
      unregisterTouchHandler(door);
      setBodily(who, false);
    }),
    on(who, all(jumpTo(0.3, door.x, door.y, 20), scaleTo(0.3, 0))),
  );

export const hide = (hero: Node, door: Node): Action => seq(lockHero(), slipIn(hero, door));

/** The monster goes in after the hero and shuts the door. Only one of them comes out. */
export const throwOut = (monster: Node, hero: Node, door: Node): Action =>
  seq(
    slipIn(monster, door),
    vanish(monster),
    call(() => leafOf(door).doClose()),
    delay(0.5),
    fight([door]),
    call(() => leafOf(door).doOpen()),
    delay(0.4),
    on(hero, put({ scale: 1 })),
    fling(hero, { ...KICKED, seconds: 0.7 }),
    lose(0.7),
  );

export const kickAway = (monster: Node, door: Node): Action =>
  seq(
    call(() => unregisterTouchHandler(door)),
    play(monster, 'timen'),
    delay(0.3),
    hit(monster, { sound: 107, x: -44, y: -30 }),
    fling(door, { ...KICKED, seconds: 0.5, sound: null }),
    delay(0.5),
    play(monster, 'walk'),
  );

export const walkOn = (monster: Node): Action =>
  on(monster, tweenTo((monster.x - ONWARD.x) / ONWARD.speed, { x: ONWARD.x }));
