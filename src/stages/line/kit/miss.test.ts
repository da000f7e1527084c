import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { findStage } from '@/play/findStage';
import { currentScene } from '@/play/openStage';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawDot, win } from '../line.play';
import type { LineLevel } from './LineLevel';

await startHeadless();

test.each([
  ['map3010', 'lies still'],
  ['map3032', 'lies still while the first stroke still falls'],
  ['map3037', 'bounces about'],
])(
  '%s: an egg that %s is told to start over, and another stroke saves it all the same',
  async (name) => {
    const outcome = await tryPlay(findStage(name), async (player) => {
      await drawDot(player);
      const level = currentScene()!._map as LineLevel;
      await player.until(() => level.bMissTold, 'the complaint');
      await player.wait(1);
      const beckons = () => player.scene.find('beckoning')!.find('face')!.active;
      expect(beckons()).toBe(true);
      await win(player);
      expect(beckons()).toBe(false);
    });
    expect(whyFailed(outcome, 'won')).toBe('');
  },
);
