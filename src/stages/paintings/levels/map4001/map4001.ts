import type { Node } from '@/engine';
import { appear, cutScene, play } from '@/level/kit';
import { meltInto, settle, swap } from '@/stages/paintings/kit/propSteps';
import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** The market. */
export class map4001 extends SwapPainting {
  /** The horse runs after the carrot. */
  override playAni10(carrot: Node, target: Node): void {
    cutScene(this, settle(carrot, { x: 50, y: -10 }), play(target.children[0], 'move'));
  }

  /** The cage hangs on its hook. */
  override playAni11(cage: Node): void {
    cutScene(this, settle(cage, { x: 0, y: 10 }));
  }

  /** The fire is put out. */
  override playAni12(bucket: Node, hay: Node): void {
    cutScene(this, meltInto(bucket, 0, 0), swap(hay));
  }

  /** A cabbage grows. */
  override playAni13(seedling: Node, hole: Node): void {
    cutScene(this, meltInto(seedling, 0, 0), appear(hole.children[0]));
  }
}
