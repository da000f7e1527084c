import {
  type Action,
  all,
  Component,
  call,
  clone,
  destroySelf,
  easeIn,
  forever,
  jumpBy,
  jumpTo,
  moveBy,
  type Node,
  on,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import { animate, figureOf, GROUND_Y, play, puff, sound } from '@/level/kit';

/** Between which he drifts, and between which he may land. */
export const DRIFT = { from: -300, to: 100 };
const LANDING = { from: -450, to: 300 };
/** Pixels that a bump throws him. */
const THROWN = 200;
const BUMP_SOUND = 129;

/** The god of wealth: he drifts on his cloud and throws small change, until somebody bumps into him. */
export class Mammon extends Component {
  nodeCloud: Node = null!;
  nodeRedPacketTemp: Node = null!;
  nodeRedPacketParent: Node = null!;

  override start(): void {
    for (const node of [this.node, this.nodeCloud]) {
      node.runAction(forever(seq(tweenTo(2, { x: DRIFT.to }), tweenTo(2, { x: DRIFT.from }))));
    }
  }

  beginFlyRedPacket(): void {
    figureOf(this.node)!.setCompleteListener(() => {
      for (let left = Tools.random(2, 5); left > 0; left--) this._throwPacket();
    });
  }

  private _throwPacket(): void {
    const packet = this.nodeRedPacketParent.addChild(clone(this.nodeRedPacketTemp));
    const seconds = Tools.random(30, 50) / 100;
    const toss = jumpBy(seconds, Tools.random(-200, 200), Tools.random(-100, 0), 150);
    // Only the picture flips: a body can't be 0 wide.
    const flip = forever(seq(scaleTo(0.3, 0, 1), scaleTo(0.3, 1, 1)));
    packet.setPosition(this.node.x, this.node.y + 50);
    packet.scale = 0.1;
    packet.active = true;
    packet.runAction(
      seq(
        all(toss, scaleTo(seconds, Tools.random(30, 70) / 100)),
        call(() => void packet.children[0].runAction(flip)),
        moveBy(5, 0, -1100),
        destroySelf(),
      ),
    );
  }

  /** The rain ends at once. Gives the step in which he tumbles to the ground, away from the hero. */
  knockOff(hero: Node): Action {
    const { node } = this;
    const away = hero.x <= node.x ? THROWN : -THROWN;
    const x = Tools.clampf(node.x + away, LANDING.from, LANDING.to);
    const [god, him] = [node.worldPosition, hero.worldPosition];
    figureOf(node)!.setCompleteListener(null);
    animate(node, 'jump02');
    node.stopAllActions();
    puff(node, { x: (god.x + him.x) / 2, y: god.y + 50 }, null);
    return seq(
      sound(BUMP_SOUND),
      on(node, jumpTo(1, x, GROUND_Y + 10, 200).ease(easeIn(1.5))),
      play(node, 'daodi2'),
    );
  }
}
