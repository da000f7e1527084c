import {
  call,
  delay,
  forever,
  Label,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  quadOut,
  seq,
  until,
} from '@/engine';
import { Aside, cutScene, GROUND_Y, lastWord, say, sound, TRIED } from '@/level/kit';
import { LEAF } from './Lift';
import { type map021, SCREEN } from './map021';

/** What comes of waiting for it. */
const FULL = ['满了满了！\n等下一趟~', '还是你？年纪轻轻，\n动动腿嘛！'];
/** Pixels from the lift within which he waits for it, and seconds for which it rests upstairs meanwhile. */
const WAITING = { near: 80, rest: 1.5 };
/** Seconds that it takes from floor to floor. */
const FLOOR_TIME = 0.12;
const UPWARDS = Array.from({ length: 18 }, (_, i) => i + 1);

/** Where it arrives up there, beside the door's cloud, and how far below nothing of it shows. */
const LANDING = { x: 20, y: SCREEN + GROUND_Y - 7, depth: 230 };
/** From the rider to above the lift: his words leave the number of the floor in sight. */
const ROOF = { x: 0, y: 122 };

/** The number above its doors. */
const pass = (lift: Node, floors: number[]) =>
  seq(
    ...floors.flatMap((floor) => [
      delay(FLOOR_TIME),
      call(() => void (lift.find('floor')!.getComponent(Label)!.text = String(floor))),
    ]),
  );

const slide = (lift: Node, gap: number) => {
  const x = LEAF.width / 2 + gap;
  return seq(
    meanwhile(on(lift.find('leafLeft')!, moveTo(0.35, -x, 0))),
    on(lift.find('leafRight')!, moveTo(0.35, x, 0)),
  );
};

/** It comes at a call, and is always full. In the end it does get up there. */
export class FullLift extends Aside {
  override during(level: map021) {
    const [lift, rider, hero] = [level.find('lift')!, level.find('rider')!, level.nodeRole];
    let bCalled = false;
    lift.on(TRIED, () => void (bCalled = true));
    const trip = (excuse: string) => [
      until(() => bCalled || Math.abs(hero.x - lift.x) < WAITING.near),
      pass(lift, UPWARDS.toReversed()),
      sound(204),
      slide(lift, LEAF.width),
      say(rider, excuse, { hold: 1.6, at: ROOF }),
      sound(205),
      slide(lift, 0),
      pass(lift, UPWARDS),
      call(() => void (bCalled = false)),
      delay(WAITING.rest),
    ];
    const trips = cutScene(level, forever(seq(...FULL.flatMap(trip))));
    return [until(() => level._bMoveCamera), call(() => trips.stop()), say(hero, '空气真能踩！')];
  }

  override atWin(level: map021) {
    const [lift, rider] = [level.find('lift')!, level.find('rider')!];
    const { x, y, depth } = LANDING;
    return [
      slide(lift, 0),
      on(lift, put({ x, y: y - depth })),
      meanwhile(pass(lift, UPWARDS.slice(-8))),
      on(lift, moveBy(8 * FLOOR_TIME, 0, depth).ease(quadOut)),
      sound(204),
      slide(lift, LEAF.width),
      lastWord(rider, '你怎么先到的？', { at: ROOF }),
    ];
  }
}
