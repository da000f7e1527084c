import type { Node } from '@/engine';
import { appear, cutScene, play } from '@/level/kit';
import { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { meltInto, settle, swap } from '@/stages/paintings/kit/propSteps';

/** The market. */
export class map4001 extends PaintingLevel {
  /** The cart gets its wheel. */
  playAni9(wheel: Node, cart: Node): void {
    cutScene(this, meltInto(wheel, 0, 0), swap(cart));
  }

  /** The horse runs after the carrot. */
  playAni10(carrot: Node, target: Node): void {
    cutScene(this, settle(carrot, { x: 50, y: -10 }), play(target.children[0], 'move'));
  }

  /** The cage hangs on its hook. */
  playAni11(cage: Node): void {
    cutScene(this, settle(cage, { x: 0, y: 10 }));
  }

  /** The fire is put out. */
  playAni12(bucket: Node, hay: Node): void {
    cutScene(this, meltInto(bucket, 0, 0), swap(hay));
  }

  /** A cabbage grows. */
  playAni13(seedling: Node, hole: Node): void {
    cutScene(this, meltInto(seedling, 0, 0), appear(hole.children[0]));
  }
}
