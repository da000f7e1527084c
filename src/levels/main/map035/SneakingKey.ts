import { Component, call, delay, forever, jumpTo, later, type Node, seq } from '@/engine';
import { wobble } from '@/level/kit';

/** Seconds that it rests under a hat, and that it takes to the next. */
const REST = 1.3;
const DASH = 0.4;

/** The cheat, for whoever looks: behind the hats the key keeps slipping from one to another. */
export class SneakingKey extends Component {
  private _hats: Node[] = [];
  private _under: Node | null = null;

  /** From now on it runs among these hats. It needs two. */
  hideUnder(hats: Node[], rest = REST): void {
    const { node } = this;
    this._hats = hats;
    node.stopAllActions();
    node.active = hats.length > 1;
    if (!node.active) return;
    this._under = hats[hats.length - 1];
    node.x = this._xOf(this._under);
    node.runAction(
      forever(
        seq(
          delay(rest),
          later(() => this._dash()),
        ),
      ),
    );
  }

  private _dash() {
    const from = this._under!;
    const to = this._hats[(this._hats.indexOf(from) + 1) % this._hats.length];
    this._under = to;
    wobble(from, null);
    return seq(
      jumpTo(DASH, this._xOf(to), this.node.y, 12, 3),
      call(() => wobble(to, null)),
    );
  }

  private _xOf(hat: Node): number {
    return this.node.parent!.convertToNodeSpaceAR(hat.worldPosition).x;
  }
}
