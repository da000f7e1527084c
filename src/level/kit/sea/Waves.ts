import { Component } from '@/engine';

/** Pixels after which the picture of the waves repeats, and the seconds that they take for them. */
export const WAVE_LENGTH = 64;
const SECONDS = 1.2;

/** Lets a strip of water run without an end. */
export class Waves extends Component {
  /** 1 to the right, -1 to the left. */
  direction = 1;
  private _time = 0;

  override update(dt: number): void {
    this._time = (this._time + dt) % SECONDS;
    this.node.x = this.direction * WAVE_LENGTH * (this._time / SECONDS - 0.5);
  }
}
