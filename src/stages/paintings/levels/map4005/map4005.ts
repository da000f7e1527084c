import { type Action, delay, forever, type Node, seq } from '@/engine';
import { appear, cutScene, vanish } from '@/level/kit';
import { meltInto, swap } from '@/stages/paintings/kit/propSteps';
import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** Guernica. Each prop brings a spot of colour into it. */
export class map4005 extends SwapPainting {
  /** The canvas is painted, and the visitor likes it. */
  override playAni11(palette: Node, easel: Node): void {
    cutScene(this, meltInto(palette, 0, 10), swap(easel), swap(easel, 2));
  }

  /** A lamp that is an eye has to blink now and then. */
  protected override encore(): Action[] {
    const lamp = this.one('lamp');
    const horse = this.one('horse');
    const blink = [this.one('lid'), this.one('night')];
    return [
      this.lookAt(horse),
      appear(...blink),
      this.speak(horse, '谁把灯关了？！', { hold: 0.8 }),
      this.lookAt(lamp),
      vanish(...blink),
      this.speak(lamp, '我就眨了下眼', { stays: true }),
      forever(seq(delay(3), appear(...blink), delay(0.25), vanish(...blink))),
    ];
  }
}
