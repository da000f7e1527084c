import { Component, forever, rotateBy } from '@/engine';

/** Turns its node for ever. */
export class Spin extends Component {
  /** Of one turn, clockwise; negative turns the other way. */
  seconds = 12;

  override onLoad(): void {
    const turn = this.seconds < 0 ? 360 : -360;
    this.node.runAction(forever(rotateBy(Math.abs(this.seconds), turn)));
  }
}
