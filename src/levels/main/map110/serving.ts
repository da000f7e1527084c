import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  later,
  meanwhile,
  moveBy,
  type Node,
  on,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import { figureOf, GROUND_Y, hopTo, play, pose, setBodily, sound, vanish } from '@/level/kit';

const SOUND = { handed: 120, gulp: 251, spray: 229 };
/** Where the foot of the bottle is while he drinks, from his own, and its size in a hand. */
const AT_MOUTH = { x: 84, y: 44, scale: 0.75 };
/** How far the foam throws them, and in how many seconds. */
const BLAST = { left: 1280, up: 768, seconds: 0.7 };

/** The bottle comes over the counter and tips to his mouth: 0.6 s. */
export const putTeaToCustom = (bottle: Node, drinker: Node): Action =>
  later(() => {
    const size = drinker.height > 90 ? 1.25 : 1;
    const { x, y, scale } = AT_MOUTH;
    bottle.stopAllActions();
    bottle.zIndex = 1;
    return [
      sound(SOUND.handed),
      on(bottle, tweenTo(0.3, { x: drinker.x + x * size, y: GROUND_Y + y * size, scale })),
      sound(SOUND.gulp),
      pose(drinker, 'cocacola', 'idle'),
      on(bottle, rotateTo(0.3, 90)),
    ];
  });

/** He takes the empty bottle along on his head. */
export const keep = (bottle: Node, customer: Node): Action =>
  seq(
    on(bottle, rotateTo(0.3, 0)),
    hopTo(bottle, figureOf(customer)!.getAttachedNode('maozi'), { y: 4 }),
  );

/** Down it goes, glass and all. */
export const swallow = (bottle: Node): Action => seq(on(bottle, fadeOut(0.3)), vanish(bottle));

/** The cap flies off, and 0.2 s later the foam has its way. */
const burstOpen = (bottle: Node): Action =>
  seq(
    play(bottle, 'pen', 'idle03'),
    sound(SOUND.spray),
    meanwhile(delay(0.7), swallow(bottle)),
    delay(0.2),
  );

const blow = (customer: Node, x: number, y: number): Action =>
  seq(
    call(() => setBodily(customer, false)),
    play(customer, 'flung'),
    on(customer, moveBy(BLAST.seconds, x, y)),
    vanish(customer),
  );

/** He stands the bottle on the ground to look into it, and goes up like a rocket. */
export const launch = (bottle: Node, customer: Node): Action =>
  seq(
    play(customer, 'jingya'),
    on(bottle, tweenTo(0.3, { x: customer.x + 10, y: GROUND_Y, angle: 0, scale: 1 })),
    burstOpen(bottle),
    blow(customer, 0, BLAST.up),
  );

/** It goes off along the queue. The list goes on when they begin to fly. */
export const sprayAway = (bottle: Node, queue: Node[]): Action =>
  seq(
    on(bottle, tweenTo(0.3, { scale: 1.2, x: queue[0].x + 130 })),
    burstOpen(bottle),
    meanwhile(all(...queue.map((customer) => blow(customer, -BLAST.left, 0)))),
  );
