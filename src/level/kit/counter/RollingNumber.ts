import { type Action, Component, Label, tweenFloat } from '@/engine';

/** Lets the label of its node run through the numbers on the way to a new one. */
export class RollingNumber extends Component {
  /** Where it stands, or is rolling to. */
  value = 0;
  format: (value: number) => string = (value) => String(Math.ceil(value));

  private _roll: Action | null = null;

  override start(): void {
    if (!this._roll) this._write(this.value);
  }

  /** A roll that is under way is cut short. */
  rollTo(value: number, seconds = 0.5): void {
    if (this._roll) this.node.stopAction(this._roll);
    this._roll = this.node.runAction(tweenFloat(seconds, this.value, value, (n) => this._write(n)));
    this.value = value;
  }

  private _write(value: number): void {
    this.node.getComponent(Label)!.text = this.format(value);
  }
}
