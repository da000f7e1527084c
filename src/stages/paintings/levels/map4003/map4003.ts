import { call, clone, destroySelf, moveBy, type Node, seq } from '@/engine';
import { cutScene, vanish } from '@/level/kit';
import { bob, meltInto, swap } from '@/stages/paintings/kit/propSteps';
import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** The bridge. */
export class map4003 extends SwapPainting {
  /** The player keeps the ball in the air with his head. */
  override playAni9(ball: Node): void {
    ball.setPosition(-20, 45);
    cutScene(this, bob(ball, 50, 0.4));
  }

  /** The cat need not dream of a fish any more. */
  override playAni11(fish: Node, cat: Node): void {
    cutScene(this, meltInto(fish, 0, 10), swap(cat), vanish(cat.children[2]));
  }

  /** The sky lantern is lit, and leaves the painting. */
  override playAni13(candle: Node, lantern: Node): void {
    const rise = call(() => this._letFly(lantern));
    cutScene(this, meltInto(candle, -10, 20), swap(lantern), rise);
  }

  private _letFly(lantern: Node): void {
    const copy = this.nodePicture.parent!.addChild(clone(lantern));
    copy.worldPosition = lantern.worldPosition;
    lantern.active = false;
    copy.runAction(seq(moveBy(3, 0, 500), destroySelf()));
  }
}
