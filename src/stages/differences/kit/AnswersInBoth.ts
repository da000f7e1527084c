import { app, Component, TOUCH_MISSED } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';

/** Lies behind the two pictures. What is tapped or pulled in vain shakes, and its twin with it, or they would differ. */
export class AnswersInBoth extends Component {
  /** Pixels from one picture to the other. */
  apart = 0;

  override onLoad(): void {
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (!event.isClick() && !event.isPull()) return;
    const at = this.node.convertToNodeSpaceAR(event.getStartLocation());
    const twin = { x: at.x + (at.x < 0 ? this.apart : -this.apart), y: at.y };
    for (const place of [at, twin]) {
      app.events.emit(TOUCH_MISSED, this.node.convertToWorldSpaceAR(place));
    }
  }
}
