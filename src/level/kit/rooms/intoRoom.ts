import { type Action, call, delay, seq } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import type { Dark } from '../dark/Dark';

/** Seconds in which the picture goes, and comes back. */
const FADE = 1;

/** A step: all goes dark, and then the hero and the camera are at these x. It stays dark until `lightUp`. */
export const intoRoom = (dark: Dark, to: { hero: number; camera: number }): Action =>
  seq(
    call(() => dark.fall(FADE)),
    delay(FADE),
    call(() => {
      const level = levelOf(dark.node);
      level.nodeRole.x = to.hero;
      level.getCameraNode().x = to.camera;
    }),
  );

/** The list goes on at once. */
export const lightUp = (dark: Dark): Action => call(() => dark.lift(FADE));
