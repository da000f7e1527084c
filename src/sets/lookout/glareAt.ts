import type { Node } from '@/engine';
import { Tools } from '@/framework';

/** Pixels behind him to which the look goes. */
const BEYOND = 70;

/** The look finds him wherever he is beyond the line, also behind the tower. */
export function glareAt(gaze: Node, who: Node): void {
  const eyeX = gaze.x + gaze.width;
  const way = eyeX - who.x;
  gaze.scaleX = Tools.clampf((way + BEYOND * Math.sign(way)) / gaze.width, -1, 1);
  gaze.x = eyeX - gaze.width * gaze.scaleX;
  gaze.active = true;
}
