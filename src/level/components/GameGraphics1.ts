import type { Graphics } from '@/engine';
import { ComponentBase } from '@/framework';

/** Walls and roof, from the lower left corner round. */
const HOUSE = [
  [30, -60],
  [30, 0],
  [0, 45],
  [-30, 0],
  [-30, -60],
] as const;

/** Draws a little house. */
export class GameGraphics1 extends ComponentBase {
  handle: Graphics | null = null;

  override start(): void {
    const { handle } = this;
    if (!handle) return;
    handle.moveTo(-30, -60);
    for (const [x, y] of HOUSE) handle.lineTo(x, y);
    handle.stroke();
    handle.fill();
  }
}
