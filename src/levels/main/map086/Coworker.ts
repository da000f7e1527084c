import { Component, call, delay, seq } from '@/engine';
import { animate, turnTo } from '@/level/kit';

/** Seconds for which he walks on with a new brick. */
const TURN = 0.3;

/** Walks right for a brick and left with it. When he gets none he walks on. */
export class Coworker extends Component {
  /** px/s */
  speed = 200;

  private _bRight = true;

  override update(dt: number): void {
    this.node.x += (this._bRight ? 1 : -1) * this.speed * dt;
  }

  fetch(): void {
    this._head(true, 'walk');
  }

  deliver(): void {
    animate(this.node, 'banzhuan_walk');
    const turn = call(() => this._head(false, 'banzhuan_walk'));
    this.node.runAction(seq(delay(TURN), turn));
  }

  private _head(bRight: boolean, gait: string): void {
    this._bRight = bRight;
    turnTo(this.node, bRight ? 1 : -1);
    animate(this.node, gait);
  }
}
