import type { Node, Vec2 } from '@/engine';

/** The ground between winch and cart. */
const GROUND = { left: 64, right: 368 };
/** Pixels by which things lie snug. */
const SNUG = 4;

/** Pixels of the tallest thing: the chains of the lock draw together. */
const TALLEST = 90;

/** The haul: each thing comes to lie where the heap is lowest, close to the others or on top of them. */
export class Heap {
  private readonly _things: { left: number; right: number; top: number }[] = [];

  placeFor({ width, height, scale: size }: Node): Vec2 & { scale: number } {
    const scale = Math.min(size, TALLEST / height);
    const half = (width * scale) / 2 - SNUG;
    const topAt = (x: number) => {
      const below = this._things.filter(({ left, right }) => right > x - half && left < x + half);
      return Math.max(0, ...below.map(({ top }) => top));
    };
    let [x, y] = [GROUND.right - half, Infinity];
    for (let each = x; each >= GROUND.left + half && y > 0; each--) {
      if (topAt(each) < y) [x, y] = [each, topAt(each)];
    }
    this._things.push({ left: x - half, right: x + half, top: y + height * scale - SNUG });
    return { x, y: y + (height * scale) / 2, scale };
  }
}
