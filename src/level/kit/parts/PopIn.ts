import { backOut, Component, delay, scaleTo, seq } from '@/engine';

/** Its node springs up when the level opens. */
export class PopIn extends Component {
  /** Seconds to wait, and to grow. */
  after = 0.2;
  time = 0.35;

  override onLoad(): void {
    const { scaleX, scaleY } = this.node;
    this.node.scale = 0;
    this.node.runAction(seq(delay(this.after), scaleTo(this.time, scaleX, scaleY).ease(backOut)));
  }
}
