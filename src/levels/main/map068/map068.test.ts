import { expect, test } from 'vitest';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { playStage } from '@/play/playStage';
import { whyFailed } from '@/play/tryPlay';
import { win } from './map068.play';

test.each([15, 240])(
  'at %i frames a second the high spring lifts him to the cliff',
  async (rate) => {
    const { nextFrame } = await newGame({ rate });
    const outcome = await playStage(findStage('map068'), win, nextFrame);
    expect(whyFailed(outcome, 'won')).toBe('');
  },
);
