import { describe, expect, test, vi } from 'vitest';
import { startHeadless } from '@/app/headless';
import type { Vec2 } from '@/engine';
import { findStage, findStages } from '@/play/findStage';
import { SHAPES } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import type { Play } from '@/play/play';
import { playFileOf } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import type { LineLevel } from './kit/LineLevel';
import { everyStep } from './kit/points';
import { drawHint, drawLine } from './line.play';

/** Pixels by which the whole stroke is off. */
const SHIFTS = [
  [10, 0],
  [-10, 0],
  [0, 10],
  [0, -10],
];
/** Pixels by which a hand trembles. */
const TREMOR = 3;
const CORNER = { x: -490, y: 170 };

// A play ends by itself, however long a busy machine takes for it.
vi.setConfig({ testTimeout: 0 });
await startHeadless();
const stages = findStages('line').filter(({ level }) => level !== 'map3998');

/** The same moves, by a hand that draws each stroke otherwise. */
const withHand =
  (moves: Play, change: (points: Vec2[]) => Vec2[]): Play =>
  (player) => {
    const draw = (points: Vec2[], speed?: number) => player.draw(change(points), speed);
    return moves(
      new Proxy(player, { get: (_, key) => (key === 'draw' ? draw : Reflect.get(player, key)) }),
    );
  };

const shaky = (points: Vec2[], [dx, dy]: number[]) =>
  [...everyStep(points, 24), points.at(-1)!].map(({ x, y }, i) => ({
    x: x + dx + TREMOR * Math.sin(i * 0.9 + dx),
    y: y + dy + TREMOR * Math.cos(i * 0.7 + dy),
  }));

describe.each(stages)('$level', (stage) => {
  test('is won by its hint, drawn 10 px off by a shaky hand, and nobody is given up meanwhile', async () => {
    const { win } = await playFileOf(stage);
    for (const shift of SHIFTS) {
      const outcome = await tryPlay(
        stage,
        withHand(win, (points) => shaky(points, shift)),
      );
      expect.soft(whyFailed(outcome, 'won'), `off by ${shift}`).toBe('');
      const level = currentScene()!._map as LineLevel;
      expect.soft(level._bComplained, `off by ${shift}`).toBe(false);
      const { cheer, nodeRole } = level;
      const speaker = (typeof cheer !== 'string' && cheer[0] && level.find(cheer[0])) || nodeRole;
      const far = Math.abs(speaker.worldPosition.x - nodeRole.worldPosition.x);
      expect.soft(far, 'who speaks on the card is seen there').toBeLessThan(250);
    }
  });

  test('has everybody in it who speaks of losses and wins', async () => {
    await tryPlay(stage, async () => {});
    const level = currentScene()!._map as LineLevel;
    for (const word of [level.complaint, level.taunt, level.cheer]) {
      if (typeof word !== 'string' && word[0]) expect(level.find(word[0]), word[0]).not.toBeNull();
    }
  });

  test('is not won by a dot in a corner', async () => {
    const { end, fault } = await tryPlay(stage, async ({ wait, tap }) => {
      await wait(1);
      await tap(CORNER);
      await wait(5);
    });
    expect(end, fault).not.toBe('won');
  });
});

test.each([
  ['map3004', { x: -60, y: 140 }],
  ['map3021', { x: -260, y: 20 }],
  ['map3033', { x: -300, y: 140 }],
  ['map3043', { x: -340, y: 200 }],
])('%s is not won by a dot in the luckiest place', async (name, place) => {
  const { end, fault } = await tryPlay(findStage(name), async ({ wait, tap }) => {
    await wait(1.5);
    await tap(place);
    // Some levels leave time for a second stroke.
    await wait(30);
  });
  expect(end, fault).toBe('lost');
});

/** Where the hero would stop the pen, the line begins beside him. */
test.each<[name: string, y: number, from?: number]>([
  ['map3003', 60],
  ['map3003', -10],
  ['map3004', 120],
  ['map3005', -60],
  ['map3007', 30],
  ['map3014', 75],
  ['map3016', 190],
  ['map3018', -159],
  ['map3026', -18, -360],
  ['map3028', -138],
  ['map3030', 45],
  ['map3033', -110],
  ['map3044', 60],
  ['map3045', 110],
  ['map3049', -120],
  ['map3053', -30],
  ['map3056', 30],
  ['map3058', 150],
])('%s is not won by a line right across the screen', async (name, y, from) => {
  for (const [half, shape] of [
    [480, SHAPES[0]],
    [600, SHAPES[2]],
  ] as const) {
    const swipe: Play = async (player) => {
      await drawLine(player, [from ?? -half, y], [half, y]);
      await player.wait(20);
    };
    const { end, fault } = await tryPlay(findStage(name), swipe, { shape });
    expect(end, fault).not.toBe('won');
  }
});

/** Hints hang 25 px above the ground. */
const fromTheGrass = ([first, ...more]: Vec2[]) => {
  const { x, y } = more.at(-1)!;
  return [{ x: first.x, y: first.y - 35 }, ...more.slice(0, -1), { x, y: y - 15 }];
};

test.each(['map3004', 'map3009', 'map3013', 'map3016', 'map3018', 'map3028', 'map3029'])(
  '%s is won by a bridge that begins 10 px inside the bank',
  async (name) => {
    const stage = findStage(name);
    const { win } = await playFileOf(stage);
    expect(whyFailed(await tryPlay(stage, withHand(win, fromTheGrass)), 'won')).toBe('');
  },
);

test('who stands on a light stroke comes to rest on it', async () => {
  let crept = Number.NaN;
  await tryPlay(findStage('map3052'), async (player) => {
    await drawHint(player);
    await player.wait(6);
    crept = Math.abs(player.hero.x);
  });
  expect(crept).toBeLessThan(3);
});

test('a light line that leans on him lies still', async () => {
  const heights: number[] = [];
  await tryPlay(findStage('map3049'), async (player) => {
    await drawLine(player, [-230, -170], [-110, -20]);
    await player.wait(1);
    while (heights.length < 10) {
      heights.push(player.level.getPhysicLineNode()!.y);
      await player.wait(0.05);
    }
  });
  expect(Math.max(...heights) - Math.min(...heights)).toBeLessThan(0.5);
});
