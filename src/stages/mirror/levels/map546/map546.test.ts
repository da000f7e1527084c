import { expect, test } from 'vitest';
import { AppEvent, app } from '@/engine';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { playStage } from '@/play/playStage';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { win } from './map546.play';

test('the label falls into its shaft, also in a window that has changed its shape', async () => {
  const { host, nextFrame } = await newGame();
  const outcome = await playStage(
    findStage('map546')!,
    async (player) => {
      host.view = { width: 844, height: 390, pixelRatio: 1 };
      app.events.emit(AppEvent.resized);
      await player.wait(0.5);
      await win(player);
    },
    nextFrame,
  );
  expect(whyFailed(outcome, 'won')).toBe('');
});

test('a brick that meets the hero on his way down leaves no shards in the air', async () => {
  const heights: number[] = [];
  await tryPlay(findStage('map546'), async ({ walk, tap, wait, drag, find }) => {
    await walk('right', -130);
    await tap('CC_nodeBox');
    await wait(1.1);
    await drag('brick', { x: 30, y: -60 });
    await wait(0.55);
    await walk('right', () => !find('CC_nodeLayer').getChildByName('brick'));
    const [shards] = find('CC_nodeLayer').children;
    heights.push(shards.y);
    await wait(0.2);
    heights.push(shards.y);
  });
  expect(heights[0]).toBeLessThan(-500);
  expect(heights[1]).toBeLessThan(heights[0]);
});
