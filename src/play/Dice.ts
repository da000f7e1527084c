import type { Vec2 } from '@/engine';
import { type Random, seededRandom } from '@/engine/audio/random';

/** A player's own chance. It leaves the game's alone, and the same seeds give the same throws. */
export class Dice {
  /** From 0 up to 1. */
  readonly next: Random;

  constructor(...seeds: (string | number)[]) {
    let hash = 0;
    for (const letter of seeds.join('/')) hash = Math.imul(hash ^ letter.charCodeAt(0), 0x01000193);
    this.next = seededRandom(hash);
  }

  between(low: number, high: number): number {
    return low + (high - low) * this.next();
  }

  /** Both ends included. */
  whole(low: number, high: number): number {
    return Math.floor(this.between(low, high + 1));
  }

  pick<T>(list: readonly T[]): T {
    return list[this.whole(0, list.length - 1)];
  }

  /** A way in any direction; all places of the ring are as likely. */
  way(least: number, most: number): Vec2 {
    const length = Math.sqrt(this.between(least ** 2, most ** 2));
    const angle = this.between(0, 2 * Math.PI);
    return { x: length * Math.cos(angle), y: length * Math.sin(angle) };
  }
}
