import type { Node } from '@/engine';
import { cutScene } from '@/level/kit';
import { meltInto, swap } from '@/stages/paintings/kit/propSteps';
import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** Guernica. Each prop brings a spot of colour into it. */
export class map4005 extends SwapPainting {
  /** The canvas is painted, and the visitor likes it. */
  override playAni11(palette: Node, easel: Node): void {
    cutScene(this, meltInto(palette, 0, 10), swap(easel), swap(easel, 2));
  }
}
