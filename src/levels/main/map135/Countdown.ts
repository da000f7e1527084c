import { Component, call, delay, forever, Label, scaleTo, seq } from '@/engine';

/** Seconds of a tick in a hurry. */
const HURRIED = 0.12;

/** Counts seconds down on its label. */
export class Countdown extends Component {
  timer = 30;
  /** One second after it has reached 0. */
  onOver: () => void = () => {};

  override onLoad(): void {
    this._tickEvery(1);
    this._write();
  }

  /** Nothing is left to do: nobody shall have to wait. */
  hurry(): void {
    if (this.timer <= 0) return;
    this.node.stopAllActions();
    this._tickEvery(HURRIED);
  }

  private _tickEvery(seconds: number): void {
    const tick = call(() => this._tick(seconds));
    this.node.runAction(forever(seq(delay(seconds), tick)));
  }

  private _tick(seconds: number): void {
    const bOver = this.timer <= 0;
    if (bOver) this.node.stopAllActions();
    const write = call(() => this._write());
    this.node.runAction(seq(scaleTo(0.4 * seconds, 1), write, scaleTo(0.2 * seconds, 0.8)));
    if (bOver) this.onOver();
    else this.timer--;
  }

  private _write(): void {
    this.node.getComponent(Label)!.text = String(this.timer);
  }
}
