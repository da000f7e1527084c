import { call, easeIn, fadeTo, type Node, on, tweenTo } from '@/engine';
import { appear, cutScene } from '@/level/kit';
import { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { meltInto, settle, swap } from '@/stages/paintings/kit/propSteps';

/** The gate tower. */
export class map4002 extends PaintingLevel {
  /** The flag is hoisted. */
  playAni9(flag: Node): void {
    cutScene(this, settle(flag, { x: 3, y: 15 }));
  }

  /** The guard gets his tea. */
  playAni10(teapot: Node, guard: Node): void {
    teapot.moveInto(guard.getChildByName('pos')!);
    cutScene(this, settle(teapot, { x: -5, y: 5, angle: -40 }), swap(guard));
  }

  /** The lamp flickers and burns. */
  playAni11(candle: Node, lamp: Node): void {
    const [light] = lamp.children;
    const flicker = [0, 255, 0, 255].map((opacity) => fadeTo(0.2, opacity));
    cutScene(this, meltInto(candle, 0, 10), appear(light), on(light, ...flicker));
  }

  /** The manger is filled. */
  playAni12(straw: Node): void {
    cutScene(this, settle(straw, { x: 0, y: 10 }));
  }

  /** The bricks weigh the basket down. */
  playAni13(bricks: Node, hoist: Node): void {
    const [basket] = hoist.children;
    bricks.setPosition(-10, 60);
    cutScene(
      this,
      settle(bricks, { x: -10, y: 20, scale: 1.1 }),
      call(() => bricks.moveInto(basket)),
      on(basket, tweenTo(0.5, { y: -70 }).ease(easeIn(3))),
      swap(hoist),
    );
  }
}
