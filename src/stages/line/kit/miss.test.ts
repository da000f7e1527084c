import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { isSpeaking, lineOf } from '@/level/kit';
import { findStage } from '@/play/findStage';
import type { LevelPlayer } from '@/play/LevelPlayer';
import { currentScene } from '@/play/openStage';
import type { Play } from '@/play/play';
import { playFileOf } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawDot, drawHint, drawLine, win } from '../line.play';
import type { LineLevel } from './LineLevel';

await startHeadless();

async function missBy(moves: Play, player: LevelPlayer): Promise<() => boolean> {
  await moves(player);
  const level = currentScene()!._map as LineLevel;
  await player.until(() => level.bMissTold, 'a word about it');
  await player.wait(1);
  return () => player.scene.find('beckoning')!.find('face')!.active;
}

test.each([
  ['map3009', 'lies still'],
  ['map3010', 'lies still'],
  ['map3032', 'lies still while the first stroke still falls'],
  ['map3033', 'is rocked'],
  ['map3037', 'bounces about'],
])('%s: who %s asks for another stroke, and it saves him', async (name) => {
  const outcome = await tryPlay(findStage(name), async (player) => {
    const beckons = await missBy(drawDot, player);
    expect(beckons()).toBe(false);
    await win(player);
  });
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('who is being poked asks for another stroke all the same', async () => {
  const outcome = await tryPlay(findStage('map3033'), async (player) => {
    await drawDot(player);
    const level = currentScene()!._map as LineLevel;
    while (!level.bMissTold) await player.tap(player.hero);
    await player.wait(0.2);
    expect(lineOf(level.nodeRole)).toBe(level.invite());
    await win(player);
  });
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('another stroke takes the hand off the restart button, and closes the words that sent for it', async () => {
  const { strandOnAPlainBridge } = await playFileOf(findStage('map3048'));
  const outcome = await tryPlay(findStage('map3048'), async (player) => {
    const beckons = await missBy(strandOnAPlainBridge, player);
    expect(beckons()).toBe(true);
    const speaker = (currentScene()!._map as LineLevel).find('CC_nodeBallast')!;
    expect(isSpeaking(speaker)).toBe(true);
    await drawDot(player);
    expect(beckons()).toBe(false);
    await player.wait(0.5);
    expect(isSpeaking(speaker)).toBe(false);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});

test('nobody calls the chase lost while a late stroke still stops the door', async () => {
  const outcome = await tryPlay(findStage('map3013'), async (player) => {
    await drawHint(player);
    await player.until(() => player.hero.x > 700, 'he has run after it for a while');
    const { x } = player.placeOf('CC_nodeDoorEnd');
    await drawLine(player, [x + 110, -70], [x + 110, -174], [x + 200, -174], [x + 120, -70]);
    const level = currentScene()!._map as LineLevel;
    await player.wait(3);
    expect(level.bMissTold).toBe(false);
  });
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('who has been pushed out of the picture, and walks back, is not given up', async () => {
  const outcome = await tryPlay(findStage('map3013'), async (player) => {
    await drawLine(player, [-379, -77], [339, 196], [-341, 72], [51, 25]);
    await player.until(() => player.hero.x < -700, 'he is out of the picture');
    await player.until(() => player.hero.x > -600, 'he comes back');
    await drawHint(player);
    await drawHint(player, 1);
  });
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('a tap on a thing that answers leaves no dot on it', async () => {
  const outcome = await tryPlay(findStage('map3045'), async (player) => {
    await drawLine(player, [490, 150]);
    // The UFO.
    await drawLine(player, [-250, 215]);
    const level = currentScene()!._map as LineLevel;
    expect(level.drawedCount).toBe(0);
    await drawLine(player, [0, 150]);
    expect(level.drawedCount).toBe(1);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});
