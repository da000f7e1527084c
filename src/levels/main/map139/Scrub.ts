import type { Vec2 } from '@/engine';

/** Hears how a cloth goes over somebody, to and fro or up and down: each way is a rub. */
export class Scrub {
  /** Where it last turned, or the farthest that it has come since. */
  private _from: Vec2 = { x: 0, y: 0 };
  private _way: Vec2 = { x: 0, y: 0 };

  /** @param _least pixels in one direction that make a rub */
  constructor(private readonly _least: number) {}

  /** The cloth is taken anew. */
  restart(at: Vec2): void {
    this._from = at;
    this._way = { x: 0, y: 0 };
  }

  /** Tell it each place; true when another rub has begun there. */
  rubsAt(at: Vec2, bTouches: boolean): boolean {
    if (!bTouches) {
      this.restart(at);
      return false;
    }
    const way = { x: at.x - this._from.x, y: at.y - this._from.y };
    const isOnItsWay = way.x * this._way.x + way.y * this._way.y > 0;
    const isRub = !isOnItsWay && Math.hypot(way.x, way.y) >= this._least;
    if (isRub) this._way = way;
    if (isRub || isOnItsWay) this._from = at;
    return isRub;
  }
}
