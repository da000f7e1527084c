import { expect, test } from 'vitest';
import { AppEvent, app } from '@/engine';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { playStage } from '@/play/playStage';
import { whyFailed } from '@/play/tryPlay';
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
