import { backOut, Component, delay, scaleTo, seq } from '@/engine';

/** Its node springs up when its level or dialog opens. */
export class PopIn extends Component {
  /** Seconds to wait, and to grow. */
  after = 0.2;
  time = 0.35;
  /** Share of its size at which it begins; what players wait for is there at once. */
  from = 0;

  override onLoad(): void {
    const { scaleX, scaleY } = this.node;
    this.node.setScale(scaleX * this.from, scaleY * this.from);
    this.node.runAction(seq(delay(this.after), scaleTo(this.time, scaleX, scaleY).ease(backOut)));
  }
}
