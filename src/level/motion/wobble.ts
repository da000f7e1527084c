import { app, type Node, tweenFloat } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

const NUDGE_SOUND = 100;
const SECONDS = 0.45;
const SWINGS = 2.5;
/** Pixels that its farthest corner moves; small things turn no more than so many degrees. */
const WAY = 9;
const MOST = 9;

/** Frame in which each began. */
const begun = new WeakMap<Node, number>();

/**
 * "Not like this": it shakes a little, with a soft sound. Only its picture moves, so no rule is touched. However many
 * hear the same touch, it shakes once.
 */
export function wobble(node: Node, soundId: number | null = NUDGE_SOUND): void {
  if (begun.get(node) === app.frame) return;
  begun.set(node, app.frame);
  const reach = Math.max(node.width / 2, node.height * Math.max(node.anchorY, 1 - node.anchorY), 1);
  const degrees = Math.min(MOST, ((WAY / reach) * 180) / Math.PI);
  const swing = (share: number) => {
    node.lean = degrees * (1 - share) * Math.sin(share * SWINGS * 2 * Math.PI);
  };
  // Run by the parent: a level that stops the node's own actions would leave it askew.
  node.parent?.runAction(tweenFloat(SECONDS, 0, 1, swing));
  if (soundId !== null) mgrSound.play(soundId);
}
