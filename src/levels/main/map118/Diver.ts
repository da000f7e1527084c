import { Component, call, delay, seq, tweenTo } from '@/engine';
import { remark } from '@/level/kit';

/** Seconds of a dart, and for which he keeps away. */
const DART = 0.1;
const AWAY = 2;

/** A furball in the pond, who is quicker than hook and net. */
export class Diver extends Component {
  /** To which he darts: 1 right, -1 left. */
  side = -1;
  taunt = '';
  private _home = 0;

  override onLoad(): void {
    this._home = this.node.x;
  }

  dodge(way: number, back = () => {}): void {
    const { node } = this;
    const isAway = node.x !== this._home;
    node.runAction(
      seq(
        tweenTo(DART, { x: this._home + (isAway ? 0 : this.side * way) }),
        delay(AWAY),
        tweenTo(DART, { x: this._home }),
        call(back),
      ),
    );
    remark(node, this.taunt, 1);
  }
}
