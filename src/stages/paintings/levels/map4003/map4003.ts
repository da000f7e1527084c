import {
  type Action,
  call,
  clone,
  destroySelf,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  seq,
  sineInOut,
} from '@/engine';
import { appear, cutScene, vanish } from '@/level/kit';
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

  /** The cloud looks for somebody else. So that was why he is on the roof. */
  protected override encore(): Action[] {
    const soaked = this.one('prop12');
    const forgetful = this.one('answer3');
    const [dry, cloud] = ['dry', 'cloud'].map((name) => soaked.getChildByName(name)!);
    const { x, y } = forgetful;
    return [
      this.lookAt(forgetful, { above: -13, width: 610 }),
      vanish(...soaked.children),
      appear(dry, cloud),
      call(() => {
        cloud.moveInto(this.nodePicture);
        cloud.setPosition(x + 240, y + 20);
      }),
      meanwhile(on(cloud, moveTo(1.1, x - 34, y + 46).ease(sineInOut))),
      this.speak(forgetful, '我上来干嘛来着？', { hold: 0.8, below: true }),
      this.tell(forgetful, '想起来了！收衣服！', { stays: true, below: true }),
    ];
  }

  private _letFly(lantern: Node): void {
    const copy = this.nodePicture.parent!.addChild(clone(lantern));
    copy.worldPosition = lantern.worldPosition;
    lantern.active = false;
    copy.runAction(seq(moveBy(3, 0, 500), destroySelf()));
  }
}
