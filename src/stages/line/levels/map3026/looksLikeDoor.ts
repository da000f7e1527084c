import type { Vec2 } from '@/engine';
import { lengthOf } from '@/stages/line/kit';

/** Pixels. */
const LEAST = { width: 36, height: 60 };
/** Width in heights. */
const BROADEST = 1.3;

/** Up, across and down again, with a doorstep or without. */
export function looksLikeDoor(points: readonly Vec2[]): boolean {
  const [width, height] = (['x', 'y'] as const).map((axis) => {
    const places = points.map((point) => point[axis]);
    return Math.max(...places) - Math.min(...places);
  });
  const bUpright = width >= LEAST.width && height >= LEAST.height && width < BROADEST * height;
  return bUpright && lengthOf(points) > 1.8 * height + width / 2;
}
