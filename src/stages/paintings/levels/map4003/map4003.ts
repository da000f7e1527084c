import { call, clone, destroySelf, type Node, seq, tweenFloat } from '@/engine';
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

  /** It rises from its place in the painting, also while that is moved, or one steps back from it. */
  private _letFly(lantern: Node): void {
    const picture = this.nodePicture;
    const copy = picture.parent!.addChild(clone(lantern));
    lantern.active = false;
    const riseTo = (height: number) => {
      copy.scale = picture.scale;
      copy.worldPosition = picture.convertToWorldSpaceAR({ x: lantern.x, y: lantern.y + height });
    };
    riseTo(0);
    copy.runAction(seq(tweenFloat(3, 0, 500, riseTo), destroySelf()));
  }
}
