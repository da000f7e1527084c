import { Component, destroySelf, quadIn, seq, tweenBy } from '@/engine';
import { animate } from '@/level/kit';
import { type Tether, TORN_OFF } from './Tether';

/** px/s, and the x beyond which nobody sees him. */
const SPEED = 200;
const GONE = 800;
const FLIGHT = { seconds: 3.5, x: 120, y: 1000 };

/** A monster who takes his balloon to the pump. */
export class Customer extends Component {
  balloon: Tether = null!;
  /** The pump has had its chance with him. */
  bPassed = false;

  private _bWalks = true;

  override onLoad(): void {
    this.node.on(TORN_OFF, () => this.walkOn());
  }

  get hasBalloon(): boolean {
    return this.balloon.holder === this.node;
  }

  override update(dt: number): void {
    if (this._bWalks) this.node.x += SPEED * dt;
    if (this.node.x > GONE) this.node.destroy();
  }

  wait(): void {
    this._bWalks = false;
    animate(this.node, 'idle');
  }

  /** Without his balloon he is in a panic. */
  walkOn(): void {
    this._bWalks = true;
    animate(this.node, this.hasBalloon ? 'walk' : 'taopao');
  }

  takeOff(): void {
    const { seconds, ...way } = FLIGHT;
    animate(this.node, 'zhuaqiqiu');
    this.node.runAction(seq(tweenBy(seconds, way).ease(quadIn), destroySelf()));
  }
}
