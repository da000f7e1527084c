import { expect, test } from 'vitest';
import { AppEvent, app } from '@/engine';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { playStage } from '@/play/playStage';
import { whyFailed } from '@/play/tryPlay';
import { win } from './map099.play';

test('a plate that has left to the right comes round, also in a window that has become narrower', async () => {
  const { host, nextFrame } = await newGame({ shape: { width: 844, height: 300 } });
  const frame = () => {
    const plate = app.scene.find('CC_nodePlateParent')?.children[0];
    if (plate && plate.x < -600 && host.view.height === 300) {
      host.view = { ...host.view, height: 390 };
      app.events.emit(AppEvent.resized);
    }
    return nextFrame();
  };
  const outcome = await playStage(findStage('map099'), win, frame);
  expect(host.view.height).toBe(390);
  expect(whyFailed(outcome, 'won')).toBe('');
});
