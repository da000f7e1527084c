import { Component, forever, type Node, rotateTo, seq } from '@/engine';

/** Degrees to either side, and seconds from the middle to there. */
const SWING = 50;
const HALF_WAY = 0.8;

/** The life of a `Dial`. */
export class Needle extends Component {
  needle: Node = null!;

  /** The dial shows, and its needle swings from the middle, first to the right. */
  showBar(): void {
    const { needle } = this;
    const round = seq(
      rotateTo(HALF_WAY, -SWING),
      rotateTo(2 * HALF_WAY, SWING),
      rotateTo(HALF_WAY, 0),
    );
    this.node.active = true;
    needle.stopAllActions();
    needle.angle = 0;
    needle.runAction(forever(round));
  }

  /** The dial goes. Gives the needle's angle, which is positive on the left. */
  stop(): number {
    this.needle.stopAllActions();
    this.node.active = false;
    return this.needle.angle;
  }
}
