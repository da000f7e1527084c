import { forever, moveBy, type Node, put, seq } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Seconds in which each cloud rises, and sinks again. */
const BOBBING = [4, 6, 7, 5];
const BOB = 10;

/** Sends all children across the screen, again and again, from right to left. */
export function driftClouds(parent: Node): void {
  const right = (mgrDirector.fullWidth + (parent.children[0]?.width ?? 0)) / 2;
  for (const [i, cloud] of parent.children.entries()) {
    const bob = BOBBING[i % BOBBING.length];
    const crossing = Tools.random(600, 1000) / 10;
    const first = ((cloud.x + right) / (2 * right)) * crossing;
    const cross = seq(put({ x: right }), moveBy(crossing, -2 * right, 0));
    cloud.runAction(forever(seq(moveBy(bob, 0, BOB), moveBy(bob, 0, -BOB))));
    cloud.runAction(seq(moveBy(first, -right - cloud.x, 0), forever(cross)));
  }
}
