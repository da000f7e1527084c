import { expect, test, vi } from 'vitest';
import { startHeadless } from '@/app/headless';
import { app, call, delay } from '@/engine';
import { MsgHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, stageTime } from '@/level/kit';
import { findStage, findStages } from '@/play/findStage';
import { currentScene } from '@/play/openStage';
import type { Play } from '@/play/play';
import { playFileOf } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { mgrDirector } from '@/shell/director/mgrDirector';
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
const leave: Play = async (player) => {
  await player.wait(12);
  const dialog = mgrDirector.openDialog('vGuideDialog')!;
  await player.wait(6);
  dialog.closeDialog(true);
};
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
  {
    who: 'who is still running when the player leaves for a while',
    level: 'map3013',
    first: runSlowly,
    more: leave,
    end: 15,
  },
])('$who is lost after $end seconds', async ({ level, first, more, end }) => {
  let seconds = 0;
  const outcome = await tryPlay(findStage(level), async (player) => {
    const scene = currentScene() as unknown as vGameLineScene;
    await first(player);
    const from = stageTime(scene);
    await more(player);
    await player.until(() => scene._bEnd, 'the end', 20);
    seconds = stageTime(scene) - from;
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
  expect(Math.abs(seconds - end)).toBeLessThan(0.6);
});

test.each(['map3005', 'map3010', 'map3039'])('in %s nobody wins once time is up', async (name) => {
  const stage = findStage(name);
  const { win } = await playFileOf(stage);
  const { seconds } = await tryPlay(stage, win);
  const onWin = vi.fn();
  const outcome = await tryPlay(stage, async (player) => {
    const level = currentScene()!._map as LineLevel;
    app.events.on(GameMsgStrs[GameMsgIds.end], onWin);
    // Who is on his way has 5 s more, and is a moment late.
    cutScene(
      level,
      delay(seconds - 5.2),
      call(() => level.onTimeOverCallback()),
    );
    await win(player);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
  expect(onWin).not.toHaveBeenCalled();
});
