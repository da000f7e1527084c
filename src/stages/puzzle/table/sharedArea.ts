import type { Rect, Vec2 } from '@/engine';

/**
 * Square pixels in which two sets of equal squares overlap.
 * @param shift moves the first set
 * @param air pixels by which every square counts as larger
 */
export function sharedArea(
  squares: readonly Rect[],
  others: readonly Rect[],
  shift: Vec2 = { x: 0, y: 0 },
  air = 0,
): number {
  let area = 0;
  for (const own of squares) {
    for (const other of others) {
      const width = own.width + air - Math.abs(own.x + shift.x - other.x);
      const height = own.height + air - Math.abs(own.y + shift.y - other.y);
      if (width > 0 && height > 0) area += width * height;
    }
  }
  return area;
}
