import { Component, RigidBody } from '@/engine';
import { GROUND_Y } from '@/level/kit';

export const PIT = { from: 215, to: 365 };
const MIDDLE = (PIT.from + PIT.to) / 2;
/** What has sunk below this height comes back at that point. */
const BOTTOM = -230;
export const SKY = { x: 0, y: 400 };
/** px/s at which the whirl in the pit draws things to its middle. */
const DRAW = 420;

/** What is pushed half over the pit slips in, and falls from the sky again. Its node stands at its foot. */
export class Returning extends Component {
  /** Whoever shoves it, even with a crate, it doesn't get past the pit: nobody could push it back from there. */
  bStaysHere = false;

  override update(dt: number): void {
    const { node } = this;
    if (this.bStaysHere && node.x >= PIT.to) node.x = PIT.to - 1;
    const body = node.getComponent(RigidBody)!;
    if (node.y + node.height / 2 < BOTTOM) {
      node.setPosition(SKY.x, SKY.y);
      body.linearVelocity = { x: 0, y: -1 };
    } else if (node.x > PIT.from && node.x < PIT.to && node.y < GROUND_Y + 3) {
      const way = MIDDLE - node.x;
      node.x += Math.sign(way) * Math.min(Math.abs(way), DRAW * dt);
      body.linearVelocity = { x: 0, y: body.linearVelocity.y };
    }
  }
}
