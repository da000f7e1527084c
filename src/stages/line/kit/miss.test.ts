import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { findStage } from '@/play/findStage';
import type { LevelPlayer } from '@/play/LevelPlayer';
import { currentScene } from '@/play/openStage';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawDot, drawLine, win } from '../line.play';
import type { LineLevel } from './LineLevel';

await startHeadless();

async function missWithADot(player: LevelPlayer): Promise<() => boolean> {
  await drawDot(player);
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
  ['map3043', 'waits for a lift'],
])('%s: who %s asks for another stroke, and it saves him', async (name) => {
  const outcome = await tryPlay(findStage(name), async (player) => {
    const beckons = await missWithADot(player);
    expect(beckons()).toBe(false);
    await win(player);
  });
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('who asks to start over takes the hand off the button at another stroke', async () => {
  await tryPlay(findStage('map3012'), async (player) => {
    const beckons = await missWithADot(player);
    expect(beckons()).toBe(true);
    await drawDot(player);
    expect(beckons()).toBe(false);
  });
});

test('a tap on a thing that answers leaves no dot on it', async () => {
  await tryPlay(findStage('map3045'), async (player) => {
    await player.until(() => !!player.level.nodeRole.active, 'the egg is there');
    await player.wait(2);
    await drawLine(player, [490, 150]);
    const level = currentScene()!._map as LineLevel;
    expect(level.drawedCount).toBe(0);
    await drawLine(player, [0, 150]);
    expect(level.drawedCount).toBe(1);
  });
});
