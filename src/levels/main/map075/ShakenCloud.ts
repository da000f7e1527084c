import { Component, moveTo } from '@/engine';
import { type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { Strokes } from '@/level/kit';

/** Swings to either side, within one touch, that nobody on the cloud can stand. */
const SWINGS = 4;

/** Goes with the finger, and slips back to its place when it is let go. */
export class ShakenCloud extends Component {
  onSwing: () => void = () => {};
  onShakenOut: () => void = () => {};
  /** The finger has left too early. */
  onLetGo: () => void = () => {};

  needCount = SWINGS;
  private readonly _strokes = new Strokes();

  override onLoad(): void {
    registerTouchHandler(this.node, this.touchCloud, this);
  }

  touchCloud(event: EventTouchEx): void {
    if (this.needCount === 0) return;
    const isStroke = this._strokes.hears(event);
    if (event.name === 'began') {
      this.node.stopAllActions();
      this.needCount = SWINGS;
    } else if (event.name === 'moved') {
      this._swing(event, isStroke);
    } else {
      this._slipBack();
      this.onLetGo();
    }
  }

  private _swing(event: EventTouchEx, isStroke: boolean): void {
    const { node } = this;
    const { x, y } = event.getDeltaIn(node.parent!);
    node.setPosition(node.x + x, node.y + y);
    if (!isStroke) return;
    this.needCount--;
    if (this.needCount > 0) {
      this.onSwing();
      return;
    }
    this.onShakenOut();
    this._slipBack();
    // From now on it answers a finger as all others do.
    unregisterTouchHandler(this.node);
  }

  private _slipBack(): void {
    this.node.runAction(moveTo(0.3, 0, 0));
  }
}
