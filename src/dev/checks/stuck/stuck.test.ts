/*
 * Plays a made-up win on a real stage, in which something befalls the hero before his only move,
 * and compares how `fateOf` ends with what each case allows. Each case runs twice, since with
 * `onlyLocks` a hero whom a pad still moves counts as free before any rescue is tried.
 */
import { expect, test } from 'vitest';
import { app, call } from '@/engine';
import type { vGameScene } from '@/level/scene/vGameScene';
import { START_OVER } from '@/level/startOver';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import type { PlayFile } from '@/play/play';
import { fateOf } from './fateOf';

const lock = () => (currentScene() as unknown as vGameScene)._map.controls.lock();
const takeDoorAway = () => currentScene()!.find('CC_nodeDoorEnd')?.destroy();
const sayIt = () => currentScene()!.runAction(call(() => app.events.emit(START_OVER)));

/** What befalls the hero, and his fate, in full and for the short share. */
const CASES: [string, () => void, RegExp, RegExp][] = [
  ['nothing', () => {}, /won|free/, /won|free/],
  ['a lock', lock, /stuck/, /stuck/],
  ['a lock of which he is told', () => [lock(), sayIt()], /told/, /told/],
  ['no way to win', takeDoorAway, /stuck/, /free/],
];

test.each(CASES)('a player meets with %s', async (_, befall, fate, shortFate) => {
  await newGame();
  const stage = findStage('map001');
  const file: PlayFile = {
    // `befall` is no move of the player, so no lapse can leave it out; rescues that play this win
    // again call it again.
    async win({ walk }) {
      befall();
      await walk('right');
    },
  };
  const setting = { stage, file, count: 1 };
  expect((await fateOf(setting, 1)).end).toMatch(fate);
  expect((await fateOf({ ...setting, onlyLocks: true }, 1)).end).toMatch(shortFate);
});
