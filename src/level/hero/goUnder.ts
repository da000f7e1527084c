import { moveBy, type Node, RigidBody } from '@/engine';

/** Pixels, and the seconds that they take. */
const WAY = 60;
const SECONDS = 0.9;

/** He sinks, half hidden by what he sinks in. Nothing reaches him any more, not even the exit. */
export function goUnder(who: Node): void {
  who.getComponent(RigidBody)!.enabled = false;
  who.runAction(moveBy(SECONDS, 0, -WAY));
}
