import type { EventTouchEx } from '@/framework';

/** Pixels beyond the starting point that a swing must reach. */
const REACH = 20;

/** Counts how often a finger swings across the place where it came down, left and right in turn. */
export class SwingCounter {
  count = 0;
  private _toLeft = true;

  onTouch(event: EventTouchEx): void {
    if (event.name === 'began') {
      this.count = 0;
      this._toLeft = true;
    }
    if (event.name !== 'moved') return;
    const way = event.getLocation().x - event.getStartLocation().x;
    if (this._toLeft ? way >= -REACH : way <= REACH) return;
    this._toLeft = !this._toLeft;
    this.count++;
  }
}
