import { Component } from '@/engine';

/** Something that is on and off in turn, always in the same time, so that a player can learn it. */
export abstract class Beat extends Component {
  /** Seconds: of one round, for which it is on, and at which it first comes on. */
  period = 4;
  on = 2;
  startsAt = 0;
  private _time = 0;

  /** Seconds since it last came on. */
  get sinceOn(): number {
    const { period } = this;
    return (((this._time - this.startsAt) % period) + period) % period;
  }

  get isOn(): boolean {
    return this.sinceOn < this.on;
  }

  /** Seconds until it changes. */
  get timeLeft(): number {
    return (this.isOn ? this.on : this.period) - this.sinceOn;
  }

  override update(dt: number): void {
    this._time += dt;
  }
}
