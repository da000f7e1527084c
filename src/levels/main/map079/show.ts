import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  fadeOut,
  meanwhile,
  type Node,
  on,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import { appear, face, play, pose, relax, say, sound, vanish, walkTo } from '@/level/kit';
import { lightUp } from '@/level/kit/dark';
import type { map079 } from './map079';

/** x at which the host waits and at which he speaks, and the seconds between the two. */
export const HOST = { wings: 700, spot: 350, seconds: 1.75 };
/** Each is beaten by the one before it. */
export const HANDS = ['2d/map079/rock', '2d/map079/scissors', '2d/map079/paper'];
const LINES = ['我们迎来了\n一位挑战者', '他能战胜我\n们的冠军吗', '让我们拭目\n以待'];
/** Height at which the champion is under water. */
const DEEP = -300;
const ABOVE_HAT = { x: 0, y: 150 };
const APPLAUSE = 162;

const swing = (part: Node, angle: number) => on(part, rotateTo(0.5, angle));
const present = (spot: Node) => seq(sound(APPLAUSE), lightUp(spot));

/** The cage shuts, and the host presents the two. */
export function introduction(level: map079): Action[] {
  const { nodeRoleMonster: host, nodeLight1, nodeLight2, nodeLight3 } = level;
  const spots = seq(delay(0.3), present(nodeLight2), delay(1.2), present(nodeLight3));
  return [
    appear(level.nodeWallLeft),
    call(() => level.nodeNight.fall(0.5)),
    swing(level.nodeCageLeft1, 0),
    walkTo(host, HOST.spot, HOST),
    present(nodeLight1),
    delay(1.4),
    all(say(host, LINES, { close: 0, at: ABOVE_HAT }), spots),
    delay(1),
    call(() => level.nodeNight.lift(0.5)),
    ...[nodeLight1, nodeLight2, nodeLight3].map((spot) => meanwhile(on(spot, fadeOut(0.1)))),
    meanwhile(walkTo(host, HOST.wings, HOST)),
    face(level.nodeRole, 'right'),
    pose(level.nodeRole, 'zhuanshen01', 'idle2'),
    play(level.nodeRoleMonster1, 'zhuanshen01', 'idle2'),
  ];
}

/** Whatever he shows, the champion shows what beats it. */
export function defeat(level: map079, hand: number): Action[] {
  const { nodeRole: hero, nodeRoleMonster1: champion } = level;
  const better = (hand + HANDS.length - 1) % HANDS.length;
  return [
    pose(hero, 'zhuanshen02', 'dafen', 'dafen_idle'),
    play(champion, 'zhuanshen02', 'dafen', 'dafen_idle'),
    delay(0.5),
    meanwhile(say(hero, { picture: HANDS[hand] })),
    meanwhile(say(champion, { picture: HANDS[better] })),
    delay(1.3),
    relax(hero),
    play(champion, 'idle'),
    meanwhile(swing(level.nodeCageLeftBottom1, -80)),
    meanwhile(swing(level.nodeCageRightBottom1, 80)),
    delay(0.2),
    vanish(level.nodeFloor),
  ];
}

/** The champion's cage is no more. It takes him a moment to notice. */
export function deletion(level: map079): Action[] {
  const champion = level.nodeRoleMonster1;
  return [
    call(() => champion.moveInto(level.nodeTempRoot)),
    vanish(level.nodeCage2),
    play(champion, 'jingya'),
    delay(0.5),
    play(champion, 'falling'),
    meanwhile(on(champion, tweenTo(1, { y: DEEP }).ease(easeIn(1.5))), vanish(champion)),
    all(swing(level.nodeCageLeft1, 90), swing(level.nodeCageRight1, -90)),
    vanish(level.nodeWallLeft, level.nodeWallRight),
  ];
}
