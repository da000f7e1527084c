import type { Node } from '@/engine';
import { cutScene } from '@/level/kit';
import { PaintingLevel } from './PaintingLevel';
import { meltInto, swap } from './propSteps';

/** Each prop goes into its place, which then shows its second picture. A level overrides the scenes that are its own. */
export class SwapPainting extends PaintingLevel {
  playAni9(prop: Node, target: Node): void {
    cutScene(this, meltInto(prop, 0, 0), swap(target));
  }

  playAni10(prop: Node, target: Node): void {
    cutScene(this, meltInto(prop, -5, 5), swap(target));
  }

  playAni11(prop: Node, target: Node): void {
    cutScene(this, meltInto(prop, 0, 10), swap(target));
  }

  playAni12(prop: Node, target: Node): void {
    cutScene(this, meltInto(prop, 0, 10), swap(target));
  }

  playAni13(prop: Node, target: Node): void {
    cutScene(this, meltInto(prop, -10, 20), swap(target));
  }
}
