import {
  type Action,
  all,
  call,
  delay,
  forever,
  jumpTo,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  rotateBy,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { appear, cutScene, GROUND_Y, say, sound, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { map030 } from './map030';

/** Something that makes it hard to stand still while the light is red. */
export interface Temptation {
  steps: Action[];
  /** What the guard says to who gives in. */
  fine?: string;
  /** The road is gone. */
  onFall?: () => void;
}

const COIN_SOUND = 108;
/** px/s */
const WADDLE = 200;
/** Pixels above the ground at which a coin rolls, and at which somebody sits on his head. */
const ROLLING = 20;
const PERCH = 96;

const leave = call((node) => void (node.active = false));

/** They take no notice of any light. */
const ducks = (level: map030): Temptation => {
  const family = level.find('ducks')!;
  const mother = family.children[0];
  const edge = mgrDirector.width / 2 + 40;
  const cross = seq(
    put({ x: -edge, y: GROUND_Y }),
    tweenTo((2 * edge + 200) / WADDLE, { x: edge + 200 }),
    leave,
  );
  return {
    steps: [
      appear(family),
      call(() => family.runAction(cross)),
      delay(0.9),
      say(mother, '嘎！跟我走~', { toThe: 'right' }),
      say(level.nodeGuard, '鸭子……\n不归我管。'),
    ],
    onFall: () => {
      for (const duck of family.children) flap(duck);
      cutScene(
        level,
        delay(0.4),
        say(mother, '嘎？\n你不会飞呀？', { stays: true, toThe: 'left' }),
      );
    },
  };
};

function flap(duck: Node): void {
  duck.runAction(moveBy(0.3, 0, 16));
  duck.find('wing')!.runAction(forever(seq(rotateTo(0.08, -70), rotateTo(0.08, 10))));
}

/** It rolls to where a child's song has every found coin go. */
const coin = (level: map030): Temptation => {
  const { nodeRole: hero, nodeGuard: guard } = level;
  const money = level.find('coin')!;
  const end = guard.x - 45;
  const start = Math.min(hero.x + 55, end);
  return {
    steps: [
      appear(money),
      on(
        money,
        put({ x: hero.x + 15, y: GROUND_Y + 50, angle: 0, scale: 0.9 }),
        jumpTo(0.35, start, GROUND_Y + ROLLING, 40),
      ),
      sound(COIN_SOUND),
      meanwhile(say(hero, '我的一分钱！')),
      on(money, all(moveTo(1.2, end, GROUND_Y + ROLLING), rotateBy(1.2, -720))),
      on(money, all(moveBy(0.2, 30, 30), scaleTo(0.2, 0.2))),
      vanish(money),
      say(guard, '马路边捡到\n一分钱~'),
    ],
    fine: '为了一分钱，\n扣12分！',
    onFall: () => {
      if (money.x < end) money.runAction(moveBy(0.5, 0, -400));
    },
  };
};

const butterfly = (level: map030): Temptation => {
  const { nodeRole: hero, nodeGuard: guard } = level;
  const guest = level.find('butterfly')!;
  const flyOff = seq(tweenTo(1, { x: hero.x + 160, y: 340 }), leave);
  return {
    steps: [
      appear(guest),
      on(guest, put({ x: hero.x + 220, y: 120 }), moveTo(0.8, hero.x, GROUND_Y + PERCH)),
      meanwhile(say(hero, '好痒……', { at: { x: 0, y: 125 } })),
      delay(0.5),
      meanwhile(say(guard, '忍住！\n不许挠！')),
      delay(0.6),
      call(() => guest.runAction(flyOff)),
    ],
    fine: '挠痒痒也算！\n扣12分！',
    onFall: () => guest.runAction(flyOff),
  };
};

/** One at each red light, in this order. */
export const TEMPTATIONS = [ducks, coin, butterfly];
