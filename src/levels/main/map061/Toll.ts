import { Component, delay, forever, rotateTo, seq } from '@/engine';
import { RollingNumber } from '@/level/kit/counter';

export const TOLL = 10000;

/** The life of the `TollBubble`. It counts also while it isn't shown yet. */
export class Toll extends Component {
  private _counter: RollingNumber = null!;

  override onLoad(): void {
    this._counter = this.node.getComponentInChildren(RollingNumber)!;
    this._counter.format = (paid) => String(Math.max(0, Math.floor(TOLL - paid)));
  }

  get _countRedPacket(): number {
    return this._counter.value;
  }

  addCountRedPacket(worth: number): void {
    this._counter.rollTo(this._countRedPacket + worth, 0.3);
  }

  /** From now on it wobbles. */
  nag(): void {
    const swings = [-5, 5, -5, 5, -5].map((angle) => rotateTo(0.2, angle));
    const nag = seq(delay(1), rotateTo(0.1, 5), ...swings, rotateTo(0.1, 0), delay(1));
    this.node.runAction(forever(nag));
  }
}
