import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { app } from '@/engine';
import { MsgHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { findStage, findStages } from '@/play/findStage';
import { currentScene } from '@/play/openStage';
import type { Play } from '@/play/play';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawDot, drawHint, drawLine } from '../line.play';
import type { vGameLineScene } from '../scene/vGameLineScene';
import type { LineLevel } from './LineLevel';
import type { Point } from './points';

await startHeadless();

const BRIDGE: Point[] = [
  [-400, -24],
  [400, -24],
];

test.each([
  { what: 'a sting', level: 'map3049', end: 'lost', line: null },
  { what: 'a meeting', level: 'map3038', end: 'won', line: BRIDGE },
] as const)('$what in the last second outlasts the countdown', async ({ level, end, line }) => {
  const outcome = await tryPlay(findStages(level)[0], async (player) => {
    await (line ? drawLine(player, ...line) : drawHint(player));
    await player.until(() => (currentScene()!._map as LineLevel).waitTime === 1, 'the last second');
    new MsgHandler().sendMsg(GameMsgStrs[GameMsgIds.map1]);
  });
  expect(whyFailed(outcome, end)).toBe('');
});

test('nor does the countdown save who drowns in that second', async () => {
  const outcome = await tryPlay(findStages('map3052')[0], async (player) => {
    await drawHint(player);
    await player.wait(9.6);
    (currentScene()!._map as LineLevel).nodeRole.setPosition(-230, -260);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});

const drawOn: Play = async (player) => {
  for (let stroke = 0; stroke < 3; stroke++) {
    await player.wait(2.5);
    await drawLine(player, [300, 150], [330, 150]);
  }
};
const wait: Play = async () => {};
/** After a door that is no faster than he. */
const runSlowly: Play = async (player) => {
  await drawHint(player);
  (currentScene()!._map as LineLevel)._role.moveSpeed1 = 100;
};

test.each([
  { who: 'who lies still', level: 'map3010', first: drawDot, more: wait, end: 10 },
  {
    who: 'who lies still while more is drawn',
    level: 'map3010',
    first: drawDot,
    more: drawOn,
    end: 10,
  },
  { who: 'who is still running', level: 'map3013', first: runSlowly, more: wait, end: 15 },
])('$who is lost after $end seconds', async ({ level, first, more, end }) => {
  let seconds = 0;
  const outcome = await tryPlay(findStage(level), async (player) => {
    const scene = currentScene() as unknown as vGameLineScene;
    await first(player);
    const from = app.time;
    await more(player);
    await player.until(() => scene._bEnd, 'the end', 20);
    seconds = app.time - from;
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
  expect(Math.abs(seconds - end)).toBeLessThan(0.6);
});
