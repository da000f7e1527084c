import { Component, call, delay, moveBy, seq } from '@/engine';
import { remark } from '@/level/kit';

/** Seconds of a dart, and for which he keeps away. */
const DART = 0.1;
const AWAY = 2;

/** A furball in the pond, who is quicker than hook and net. */
export class Diver extends Component {
  /** To which he darts: 1 right, -1 left. */
  side = -1;
  taunt = '';

  dodge(way: number, back = () => {}): void {
    const dart = this.side * way;
    this.node.runAction(
      seq(moveBy(DART, dart, 0), delay(AWAY), moveBy(DART, -dart, 0), call(back)),
    );
    remark(this.node, this.taunt, 1);
  }
}
