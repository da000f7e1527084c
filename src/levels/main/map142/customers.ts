import {
  type Action,
  all,
  call,
  color,
  delay,
  meanwhile,
  type Node,
  on,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import {
  appear,
  carry,
  figureOf,
  hit,
  knockDown,
  play,
  remark,
  sound,
  vanish,
  walkTo,
  warn,
  withLoop,
} from '@/level/kit';

const SOUND = { swing: 121, right: 330, bell: 350 };
/** Degrees of the bell, 0.1 s each. */
const SWINGS = [30, -20, 20, -20, 20, -20, 0];
const SUNBURNT = color('#ff9a88');

export const playDangDang = (bell: Node): Action =>
  withLoop(SOUND.bell, on(bell, ...[...SWINGS, ...SWINGS].map((angle) => rotateTo(0.1, angle))));

export const eat = (customer: Node, iceCream: Node, parasol: Node): Action =>
  seq(
    sound(SOUND.right),
    walkTo(customer, parasol, { seconds: 1 }),
    play(customer, 'chidongxi'),
    on(iceCream, scaleTo(0.5, 0)),
    vanish(iceCream),
    delay(0.3),
  );

/** He bats the wrong ice cream out of the picture, and takes the fridge instead. */
export function complain(customer: Node, iceCream: Node, fridge: Node): Action {
  const bat = customer.find('bat')!;
  return seq(
    meanwhile(warn(customer)),
    play(customer, 'shengqi_idle'),
    delay(0.4),
    call(() => iceCream.moveInto(customer.parent!)),
    appear(bat),
    on(iceCream, tweenTo(0.6, { x: customer.x - 70, y: customer.y + 110, angle: 0 })),
    sound(SOUND.swing),
    play(customer, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'idle'),
    on(iceCream, tweenTo(0.3, { y: customer.y + 20 })),
    hit(iceCream),
    on(iceCream, tweenTo(1, { x: -500, y: 600, angle: 1080 })),
    vanish(bat),
    call(() => remark(customer, '做错了？\n赔我冰箱！', 2.2)),
    walkTo(customer, fridge, { seconds: 2, gait: 'shengqi_walk' }),
    carry(customer, fridge),
    walkTo(customer, -700, { seconds: 1.5, gait: 'banzhuan_walk' }),
  );
}

/** He turns red, and falls on his face so many seconds later. */
export const faint = (customer: Node, after: number): Action =>
  seq(
    all(play(customer, 'bianhong'), delay(0.5)),
    call(() => void (figureOf(customer)!.node.color = SUNBURNT)),
    play(customer, 'vertigo'),
    delay(after - 0.5),
    knockDown(customer, { falls: 'forward', pop: false }),
  );
