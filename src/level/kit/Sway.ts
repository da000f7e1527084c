import { Component, forever, rotateTo, seq, sineInOut } from '@/engine';

/** Rocks its node gently from side to side. */
export class Sway extends Component {
  /** Degrees to each side. */
  angle = 7;
  /** Of one way. */
  seconds = 0.9;

  override onLoad(): void {
    const { angle, seconds } = this;
    const turn = (to: number) => rotateTo(seconds, to).ease(sineInOut);
    this.node.runAction(forever(seq(turn(angle), turn(-angle))));
  }
}
