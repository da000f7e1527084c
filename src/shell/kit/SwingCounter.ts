import type { EventTouchEx } from '@/framework';

/** Pixels beyond the starting point that a swing must reach. */
const REACH = 20;

/** Counts how often a finger swings across the place where it came down, left and right in turn. */
export class SwingCounter {
  /** Of the present touch. */
  count = 0;
  private _toLeft = true;

  /** Whether this completes a swing. */
  onTouch(event: EventTouchEx): boolean {
    if (event.name === 'began') {
      this.count = 0;
      this._toLeft = true;
    }
    const way = event.getLocation().x - event.getStartLocation().x;
    if (this._toLeft ? way >= -REACH : way <= REACH) return false;
    this._toLeft = !this._toLeft;
    this.count++;
    return true;
  }
}
