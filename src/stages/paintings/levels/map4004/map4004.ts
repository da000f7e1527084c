import { all, fadeTo, moveBy, type Node, on, put, repeat, seq } from '@/engine';
import { appear, cutScene, vanish } from '@/level/kit';
import { bob, meltInto, swap } from '@/stages/paintings/kit/propSteps';
import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** Of the pump. Seconds and pixels. */
const STROKES = 3;
const PULL_TIME = 0.5;
const PUSH_TIME = 1;
const STROKE = 50;
const FILL_TIME = STROKES * (PULL_TIME + PUSH_TIME);

/** The persistence of memory. */
export class map4004 extends SwapPainting {
  /** The tyre is pumped up, and the driver cheers. */
  override playAni9(prop: Node, car: Node): void {
    const [pump, flat, full, sad, happy] = ['daqitong', 'luntai1', 'luntai2', 'ren1', 'ren2'].map(
      (name) => car.getChildByName(name)!,
    );
    const stroke = seq(moveBy(PULL_TIME, 0, STROKE), moveBy(PUSH_TIME, 0, -STROKE));
    cutScene(
      this,
      meltInto(prop, 0, 0),
      on(full, put({ opacity: 0 })),
      appear(pump, full),
      all(
        on(pump.children[0], repeat(STROKES, stroke)),
        on(flat, fadeTo(FILL_TIME, 0)),
        on(full, fadeTo(FILL_TIME, 255)),
      ),
      vanish(sad),
      appear(happy),
    );
  }

  /** The balloon lifts the bear. */
  override playAni11(balloon: Node, bear: Node): void {
    const flier = bear.children[1];
    cutScene(
      this,
      meltInto(balloon, 0, 10),
      swap(bear),
      on(flier, moveBy(2, 0, 100)),
      bob(flier, 10, 0.5),
    );
  }
}
