import { color, Graphics, type Node } from '@/engine';
import { GROUND_Y } from '@/level/kit';

/** Pixels by which it sags at most, and from the plug's middle down to its end. */
const SAG = 70;
const TAIL = 20;

/** From the microwave to its plug, wherever that is. All three have the same parent. */
export class Cord extends Graphics {
  from: Node = null!;
  plug: Node = null!;

  override lineWidth = 5;
  override strokeColor = color('#2b2340');

  override lateUpdate(): void {
    const { from, plug } = this;
    const sagging = (y: number) => Math.max(GROUND_Y - 10, y - SAG);
    const end = plug.y - TAIL;
    this.clear();
    this.moveTo(from.x, from.y);
    this.bezierCurveTo(from.x + 40, sagging(from.y), plug.x, sagging(end), plug.x, end);
    this.stroke();
  }
}
