import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { MsgHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { lose } from '@/level/kit';
import { findStage, findStages } from '@/play/findStage';
import { currentScene } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawHint, drawLine } from '../line.play';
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

test('the end of the countdown waits for an egg that still rolls', async () => {
  const { winTheLongWay } = await playFileOf(findStage('map3010'));
  const outcome = await tryPlay(findStage('map3010'), async (player) => {
    await winTheLongWay(player);
    (currentScene()!._map as LineLevel).waitTime = 5;
  });
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('who is struck down while it waits is seen to fall', async () => {
  const { winTheLongWay } = await playFileOf(findStage('map3010'));
  const outcome = await tryPlay(findStage('map3010'), async (player) => {
    await winTheLongWay(player);
    const level = currentScene()!._map as LineLevel;
    level.waitTime = 1;
    await player.until(() => level.waitTime === 0, 'the end of the countdown');
    level.loseBy(lose(1));
    await player.wait(0.8);
    expect(player.scene._bEnd).toBe(false);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});

test('nor does the countdown save who drowns in that second', async () => {
  const outcome = await tryPlay(findStages('map3052')[0], async (player) => {
    await drawHint(player);
    await player.wait(9.6);
    (currentScene()!._map as LineLevel).nodeRole.setPosition(-230, -260);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});
