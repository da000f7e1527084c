import { backOut, bounceOut, type Node, scaleTo, tweenTo } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { GROUND_Y } from '@/level/measures';
import { mgrGame } from '@/level/mgrGame';
import { WithinReach } from '@/level/touch/WithinReach';

const FALL = { seconds: 0.5, tag: 7301 };

const fall = (junk: Node) =>
  junk.runAction(tweenTo(FALL.seconds, { y: GROUND_Y }).ease(bounceOut).withTag(FALL.tag));

/** One of the useless things that crates and boxes hold. The player can drag it about; let go, it falls. */
export function makeJunk(layer: Node): Node {
  const junk = layer.addChild(mgrGame.creatBoxFall());
  junk.addComponent(WithinReach);
  registerTouchHandler(junk, ({ name }) => {
    junk.stopActionByTag(FALL.tag);
    if (name === 'ended' || name === 'cancelled') fall(junk);
  });
  return junk;
}

/** What was in a broken crate comes to lie on the ground below it. */
export function spillCrate(crate: Node, layer: Node): Node {
  const junk = makeJunk(layer);
  junk.worldPosition = crate.worldPosition;
  junk.scale = 0.5;
  junk.runAction(scaleTo(0.2, 1).ease(backOut));
  fall(junk);
  return junk;
}
