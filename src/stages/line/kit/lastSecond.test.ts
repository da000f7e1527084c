import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { MsgHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { findStage, findStages } from '@/play/findStage';
import { currentScene } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawDot, drawHint, drawLine, drawNoMore } from '../line.play';
import type { LineLevel } from './LineLevel';
import { type Point, toVec } from './points';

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

test('the last seconds are counted only when nothing is on its way any more', async () => {
  const { winTheLongWay } = await playFileOf(findStage('map3010'));
  const labels: (boolean | undefined)[] = [];
  const outcome = await tryPlay(findStage('map3010'), async (player) => {
    await winTheLongWay(player);
    const level = currentScene()!._map as LineLevel;
    level.waitTime = 6;
    for (let second = 0; second < 3; second++) {
      await player.wait(1);
      labels.push(level._labelTime?.node.active);
    }
  });
  expect(whyFailed(outcome, 'won')).toBe('');
  expect(labels).toEqual([false, false, false]);
});

test('none flashes up just before somebody says that it has come to nothing', async () => {
  let bShown = false;
  const outcome = await tryPlay(findStage('map3043'), async (player) => {
    await drawDot(player);
    const level = currentScene()!._map as LineLevel;
    await player.until(() => {
      bShown ||= !!level._labelTime?.node.active;
      return level.bMissTold;
    }, 'a word about it');
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
  expect(bShown).toBe(false);
});

test('nor does the countdown save who drowns in that second, or go on being shown to him', async () => {
  const outcome = await tryPlay(findStages('map3052')[0], async (player) => {
    await drawHint(player);
    await player.wait(9.6);
    const level = currentScene()!._map as LineLevel;
    const isShown = () => !!level._labelTime?.node.active;
    expect(isShown()).toBe(true);
    level.nodeRole.setPosition(-230, -260);
    await player.until(() => level.isDown, 'he is in the water');
    await player.wait(0.05);
    expect(isShown()).toBe(false);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});

test.each(['map3009', 'map3037'])(
  '%s: the countdown never ends in the middle of a stroke',
  async (name) => {
    const outcome = await tryPlay(findStage(name), async (player) => {
      await drawDot(player);
      const level = currentScene()!._map as LineLevel;
      await player.until(() => level.waitTime === 2, 'the last seconds', 110);
      const slowly = 60;
      const scribble = [0, 240, 0, 240].map((x, i) => toVec([x, 150 + 10 * i]));
      await player.draw(scribble, slowly);
      expect(level.drawedCount).toBe(2);
      expect(level.waitTime).toBeGreaterThan(0);
      await drawNoMore(player);
    });
    expect(whyFailed(outcome, 'lost')).toBe('');
  },
);
