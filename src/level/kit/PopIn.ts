import { backOut, Component, delay, scaleTo, seq } from '@/engine';

/** Lets its node spring up when it is first shown. */
export class PopIn extends Component {
  /** Seconds until it does. */
  delay = 0;

  override onLoad(): void {
    const { scaleX, scaleY } = this.node;
    this.node.scale = 0;
    this.node.runAction(seq(delay(this.delay), scaleTo(0.3, scaleX, scaleY).ease(backOut)));
  }
}
