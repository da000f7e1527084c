import { delay, hide, seq, show, tweenTo } from '@/engine';
import type { vGameScene } from './vGameScene';

/** Height of the pads' middles over the screen's lower edge. */
export const PAD_Y = 78;
const AWAY_Y = PAD_Y - 200;
const SLIDE_TIME = 0.5;

/** The three pads leave the screen, and their keys with them, or they come back after `wait` seconds. */
export function slidePads(scene: vGameScene, way: 'away' | 'back', wait = 0): void {
  if (way === 'away') scene._map.controls.releaseAll();
  for (const pad of [scene.nodeTouchLeft, scene.nodeTouchRight, scene.nodeTouchJump]) {
    const steps =
      way === 'away'
        ? [tweenTo(SLIDE_TIME, { y: AWAY_Y }), hide()]
        : [show(), tweenTo(SLIDE_TIME, { y: PAD_Y })];
    pad.stopAllActions();
    pad.scale = 1;
    pad.runAction(seq(delay(wait), ...steps));
  }
}
