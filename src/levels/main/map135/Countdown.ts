import { Component, call, delay, forever, Label, scaleTo, seq } from '@/engine';

/** Counts seconds down on its label. */
export class Countdown extends Component {
  timer = 30;
  /** One second after it has reached 0. */
  onOver: () => void = () => {};

  override onLoad(): void {
    this._write();
    const tick = call(() => this._tick());
    this.node.runAction(forever(seq(delay(1), tick)));
  }

  private _tick(): void {
    const bOver = this.timer <= 0;
    if (bOver) this.node.stopAllActions();
    const write = call(() => this._write());
    this.node.runAction(seq(scaleTo(0.4, 1), write, scaleTo(0.2, 0.8)));
    if (bOver) this.onOver();
    else this.timer--;
  }

  private _write(): void {
    this.node.getComponent(Label)!.text = String(this.timer);
  }
}
