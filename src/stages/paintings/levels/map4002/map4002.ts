import {
  type Action,
  call,
  easeIn,
  fadeTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  sineInOut,
  tweenTo,
} from '@/engine';
import { appear, cutScene } from '@/level/kit';
import { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { meltInto, settle, swap } from '@/stages/paintings/kit/propSteps';

/** From the painting's middle. */
const GATE = { x: 0, y: -95 };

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

  /** Whoever wants to come into the town has to pass the clerk, even if he comes from very far away. */
  protected override encore(): Action[] {
    const saucer = this.one('answer1');
    const clerk = this.one('clerk');
    const { x, y } = clerk;
    return [
      this.lookAt(clerk, { above: 74 }),
      call(() => saucer.setPosition(x - 230, y + 150)),
      meanwhile(on(saucer, moveTo(0.4, x - 110, y + 26).ease(sineInOut))),
      this.speak(saucer, '我是亭子，借过！', { hold: 0.8 }),
      meanwhile(on(saucer, tweenTo(1.6, { ...GATE, scale: 0.45 }).ease(sineInOut))),
      this.tell(clerk, '等等……\n亭子会飞？', { stays: true, toThe: 'left' }),
    ];
  }
}
