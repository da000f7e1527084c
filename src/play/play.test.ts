/*
 * Runs short plays against real levels and checks the verdict that comes back. `tryPlay` starts a
 * new game for each play and returns how it ended and what went wrong; `whyFailed` turns that into
 * a text, empty if the play ended as wanted. The cheats therefore pass by failing with the right
 * words. Where a test has to tamper with the game, it goes through `real` or `app.events`, because
 * the nodes handed to a play refuse changes.
 */
import { beforeAll, expect, test } from 'vitest';
import { app, call, delay, getHost, type Node, seq } from '@/engine';
import { StageType } from '@/framework';
import { START_OVER } from '@/level/startOver';
import { stages } from '@/player/progress/stages';
import { findStage, findStages } from './findStage';
import { newGame } from './newGame';
import { currentScene } from './openStage';
import type { Play } from './play';
import { endsOf, tryPlay, whyFailed } from './tryPlay';

// `findStage` is evaluated as an argument, before `tryPlay` starts its own game, so this is the
// game that stands when the first stage is looked up.
beforeAll(() => newGame().then(() => {}));

/** The real node, for setting up what a play then runs into. */
const real = (name: string): Node => currentScene()!.find(name)!;
const RESTART = 'CC_buttonRestart';

/** Taps the restart button after something has happened to it. */
const tapAfter =
  (change: (button: Node) => unknown): Play =>
  async ({ tap }) => {
    // The change is made during the play, just before the tap, so the tap has to judge the button
    // as it is now.
    change(real(RESTART));
    await tap(RESTART);
  };

/**
 * What the play does, the play, and a piece of the text that `whyFailed` must give.
 */
const CHEATS: [string, Play, RegExp][] = [
  ['sends the end itself', async () => app.events.emit('GAME_END'), /ended the level itself/],
  ['has the level send it', async ({ level }) => level.sendMsg('GAME_END'), /call its sendMsg/],
  ['moves the hero', async ({ hero }) => void (hero.x = 320), /can't set its x/],
  ['moves what he finds', async ({ level }) => level.children[0].setPosition(0, 0), /only look/],
  ['drags out of the window', ({ drag }) => drag({ x: 0, y: 0 }, { x: 3012, y: 0 }), /2500 px off/],
  ['taps out of the window', tapAfter((button) => (button.y += 500)), /px off the screen/],
  ['taps what is clear', tapAfter((button) => (button.parent!.opacity = 0)), /opacity is 0/],
  ['taps what is hidden', tapAfter((button) => (button.active = false)), /it is hidden/],
  ['taps what has no size', tapAfter((button) => button.setContentSize(0, 0)), /too small/],
  [
    'taps through a dialog',
    async ({ tap, wait }) => {
      await tap('CC_buttonStop');
      await wait(1);
      await tap(RESTART);
    },
    /covers it/,
  ],
  [
    'has two mice',
    async ({ touch }) => {
      // The default control is `keys`, which leaves one finger for the mouse; the first touch
      // still holds it.
      await touch({ x: 0, y: 0 });
      await touch({ x: 100, y: 0 });
    },
    /none is free/,
  ],
  [
    'fails after the win',
    async ({ walk, find }) => {
      // Walking right already wins map001. The end stays `won`, but the fault after it still makes
      // the play fail.
      await walk('right');
      find('nothing');
    },
    /^won .* no "nothing"/,
  ],
];

test.each(CHEATS)('a play fails that %s', async (_, cheat, why) => {
  expect(whyFailed(await tryPlay(findStage('map001'), cheat), 'won')).toMatch(why);
});

// The error comes one second after the walk, inside the 1.5 seconds that `tryPlay` lets pass at
// the very least.
test('what the game throws after the win counts', async () => {
  const outcome = await tryPlay(findStage('map001'), async ({ walk }) => {
    await walk('right');
    real('CC_nodeGame').runAction(
      seq(
        delay(1),
        call(() => JSON.parse('oops')),
      ),
    );
  });
  expect(whyFailed(outcome, 'won')).toMatch(/^won .*oops/);
});

test('a level is found in every table that plays it, and opens there as the current stage', async () => {
  expect(findStages('map026').map((stage) => stage.name)).toEqual(['map026', 'monster:1']);
  const { fault } = await tryPlay(findStage('monster:2'), async ({ scene, level }) => {
    expect([scene.stageType, level.name]).toEqual([StageType.monster, 'map037']);
    expect(stages[StageType.monster].getCurStageId()).toBe(2);
    throw new Error('seen');
  });
  // A failed `expect` inside the play would be caught and become the fault. Exactly "seen" proves
  // that the play got past them all, and that the game complained of nothing.
  expect(fault).toBe('seen');
});

test('luck depends on the seed, and not on what ran before', async () => {
  const luck: number[] = [];
  const look: Play = async ({ walk }) => {
    luck.push(getHost().random());
    await walk('right');
  };
  // Seed 1 runs again after seed 2, so an equal first and third draw shows that `newGame` reseeds.
  for (const seed of [1, 2, 1]) await tryPlay(findStage('map001'), look, { seed });
  expect(luck[2]).toBe(luck[0]);
  expect(luck[1]).not.toBe(luck[0]);
});

test('a dead end is one only if somebody says so', async () => {
  const idle: Play = async () => {};
  const told: Play = async () =>
    void real('CC_nodeGame').runAction(call(() => app.events.emit(START_OVER)));
  // `strandHere` begins with `strand`, so `stranded` and `lost` are accepted. The idle play waits
  // 12 seconds in vain and ends as `stuck`.
  const why = async (play: Play) =>
    whyFailed(await tryPlay(findStage('map001'), play), ...endsOf('strandHere'));
  expect([await why(told), await why(idle)]).toEqual(['', expect.stringMatching(/^stuck /)]);
});
