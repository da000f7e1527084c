import {
  type Action,
  call,
  delay,
  easeIn,
  meanwhile,
  type Node,
  on,
  RigidBody,
  rotateTo,
  tweenTo,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import {
  appear,
  type Draggable,
  dragAndDrop,
  hit,
  lose,
  onFlick,
  onTap,
  pose,
  say,
  vanish,
  wobble,
} from '@/level/kit';
import { openClamp } from '@/level/kit/rooms';

const CRASH_SOUND = 107;
/** The x between which the ball can be rolled. */
const ROLLS = { left: -350, right: 350 };
const DEGREES_A_PIXEL = -1.8;

export const makeRollable = (ball: Node): Draggable =>
  dragAndDrop(ball, {
    axis: 'x',
    bounds: ROLLS,
    miss: 'stay',
    onMove: () => (ball.angle = ball.x * DEGREES_A_PIXEL),
  });

export function dropAtTap(shelf: Node, baseball: Node): void {
  onTap(shelf, () => {
    unregisterTouchHandler(shelf);
    openClamp(shelf);
    baseball.getComponent(RigidBody)!.type = 'dynamic';
  });
}

export function openAtTap(wardrobe: Node): void {
  const inside = wardrobe.find('open')!;
  onFlick(wardrobe, () => {
    inside.active = !inside.active;
    wobble(wardrobe);
  });
}

/** That was her favourite picture of herself. */
export function smash(painting: Node, hero: Node): Action[] {
  const [whole, broken] = painting.children;
  return [
    call(() => unregisterTouchHandler(painting)),
    on(painting, ...[10, -10, 10, -10, 10, 0].map((angle) => rotateTo(0.1, angle))),
    on(painting, tweenTo(0.4, { y: -130 + painting.height }).ease(easeIn(1.5))),
    hit(painting, { y: -painting.height / 2, sound: CRASH_SOUND }),
    vanish(whole),
    appear(broken),
    pose(hero, 'jingxia'),
    delay(0.5),
    meanwhile(say(hero, '我完了！', { stays: true })),
    lose(0.5),
  ];
}
