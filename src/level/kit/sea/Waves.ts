import { Component } from '@/engine';

/** Pixels after which the picture of the waves repeats, and px/s of their way. */
const LENGTH = 64;
const SPEED = 53;

/** Lets a strip of water run to the right without an end. */
export class Waves extends Component {
  private _way = 0;

  override update(dt: number): void {
    this._way = (this._way + SPEED * dt) % LENGTH;
    this.node.x = this._way - LENGTH / 2;
  }
}
