import { type Action, call, delay, meanwhile, moveBy, type Node, on, seq } from '@/engine';
import { registerTouchHandler } from '@/framework';
import {
  cutScene,
  freeHero,
  hit,
  hush,
  lockHero,
  lose,
  play,
  remark,
  say,
  setBodily,
  wobble,
} from '@/level/kit';
import { growFat } from '@/sets/feast';
import { orbit } from './herWords';
import type { map147 } from './map147';

/** px/s */
const ROLLING = 150;
const CRASH_SOUND = 172;
/** Hers, to who would still move the door, or feed him. */
const TOO_ROUND = '你圆成这样，\n门可弹不动！';
const MORE_CAKE = '还吃？！\n你比月亮还圆了！';

/** A step: he has eaten too much. One push to either side, and he is gone. */
export const growRound = (level: map147): Action => {
  const { nodeRole: hero, nodeGirl: girl, nodeSprite: ball, controls } = level;
  const roll = (speed: number, ...steps: Action[]) => ({
    begin: () => {
      ball.push(speed);
      cutScene(level, lockHero(), hush(ball.node), ...steps);
    },
  });
  const left = roll(
    -ROLLING,
    meanwhile(delay(1), say(girl, ['喂，你滚去哪儿？', '我在这边啊！'])),
    meanwhile(delay(2), letGoOn(level)),
    lose(5),
  );
  const jump = { begin: () => strain(level) };
  return seq(
    growFat(hero, ball.node),
    call(() => controls.steer({ left, right: roll(ROLLING), jump })),
    call(() => refuseHelp(level)),
    freeHero(),
    say(ball.node, '吃撑了，只能滚着走', { stays: true }),
  );
};

function refuseHelp({ nodeGirl: girl, nodeDoor, nodeCake1, nodeCake2 }: map147): void {
  const answer = (thing: Node, line: string) =>
    registerTouchHandler(thing, (event) => {
      if (event.isClick() || event.isPull()) remark(girl, line);
    });
  answer(nodeDoor.node, TOO_ROUND);
  for (const cake of [nodeCake1, nodeCake2]) answer(cake, MORE_CAKE);
}

/** He would jump, but his belly stays where it is. */
function strain(level: map147): void {
  const { node: ball } = level.nodeSprite;
  wobble(ball);
  cutScene(level, say(ball, '嗝……跳不动，\n只能滚着走', { stays: true }));
}

/** The spring has thrown him into her moon. */
export function knockMoonAway(level: map147): void {
  const { nodeSprite: ball, nodeMoon: moon, nodeGirl: girl } = level;
  setBodily(moon, false);
  cutScene(
    level,
    hit(ball.node, { sound: CRASH_SOUND, y: 70 }),
    play(girl, 'jingxia'),
    on(moon, moveBy(0.6, 400, 200)),
    meanwhile(letGoOn(level)),
    meanwhile(...orbit(moon, girl)),
    lose(2),
  );
}

/** All is lost, and he need not watch the rest of it: any pad takes him back to the start. */
function letGoOn(level: map147): Action {
  const again = { begin: () => cutScene(level, lose()) };
  return seq(
    call(() => level.controls.steer({ left: again, right: again, jump: again })),
    freeHero(),
  );
}
