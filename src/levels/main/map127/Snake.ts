import { backOut, Component, call, moveBy, type Node, on, tweenBy } from '@/engine';
import { cutScene, sound } from '@/level/kit';

/** Pixels that it rises at the first tune and at each later one, until it is above `highest`. */
const RISE = { first: 70, later: 30, highest: -150 };
const RISE_SOUND = 120;

/** Waits in its hole for a tune. */
export class Snake extends Component {
  nodeGaiZi: Node = null!;

  private _bFirstTouchOpen = true;

  charm(): void {
    const { node } = this;
    if (this._bFirstTouchOpen) this._comeOut();
    else if (node.y <= RISE.highest) {
      cutScene(node.parent!, sound(RISE_SOUND), on(node, tweenBy(0.3, { y: RISE.later })));
    }
  }

  private _comeOut(): void {
    const { node } = this;
    this._bFirstTouchOpen = false;
    cutScene(
      node.parent!,
      call(() => void (node.active = true)),
      on(this.nodeGaiZi, moveBy(0.5, 50, 0)),
      sound(RISE_SOUND),
      on(node, tweenBy(0.5, { y: RISE.first }).ease(backOut)),
    );
  }
}
