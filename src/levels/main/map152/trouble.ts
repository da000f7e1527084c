import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  later,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  seq,
} from '@/engine';
import {
  appear,
  face,
  fight,
  fling,
  GROUND_Y,
  lose,
  play,
  say,
  stageOf,
  walkTo,
  warn,
} from '@/level/kit';
import { HOUSE } from './House';

/** Somebody walks up to him, and that is the end of his evening. */
export const beating = (who: Node, hero: Node, seconds: number, over: () => void): Action =>
  seq(
    walkTo(who, hero, { seconds, short: 30 }),
    fight([hero], { seconds: 1.5 }),
    call(over),
    play(who, 'shengqi_idle'),
    fling(hero, { by: { x: -500, y: 600 }, seconds: 1.2, spin: 720 }),
    lose(1.2),
  );

export const guardArrives = (guard: Node, camera: Node): Action =>
  later(() => [
    on(guard, put({ x: camera.x - 500, opacity: 0 })),
    appear(guard),
    meanwhile(on(guard, fadeIn(0.3))),
  ]);

/** He leaves his window, which is marked, and steps out of the door. */
export const neighbourComesOut = (who: Node, marked: Node): Action =>
  seq(
    play(who, 'jingxia'),
    meanwhile(delay(0.5), warn(marked)),
    delay(1),
    on(who, all(moveBy(0.5, -100, 0), fadeOut(0.5))),
    call(() => stageOf(who).addChild(who, 1)),
    play(who, 'shengqi_idle'),
    on(who, put({ x: HOUSE.x, y: GROUND_Y, scaleX: -1, scaleY: 1 }), fadeIn(0.5)),
  );

export const neighbourGivesUp = (who: Node): Action =>
  seq(
    play(who, 'idle'),
    meanwhile(
      delay(0.4),
      say(who, { picture: '2d/game/effect/question' }, { hold: 0.6, close: 0.2 }),
    ),
    delay(0.6),
    face(who, 'right'),
    delay(0.9),
    on(who, fadeOut(0.3)),
  );
