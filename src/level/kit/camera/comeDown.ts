import { type Action, moveTo, on } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';

const HEIGHT = 350;
const SECONDS = 1;

/** The camera looks at the sky at once. Gives the step in which it comes down, with a hero who falls from there. */
export function comeDown(level: mapBase): Action {
  const camera = level.getCameraNode();
  camera.y = HEIGHT;
  return on(camera, moveTo(SECONDS, 0, 0));
}
