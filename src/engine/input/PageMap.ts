import type { Vec2 } from '../scene/geometry';

/** How the game's screen lies on the browser's page; whoever places the canvas knows. */
export interface PageMap {
  /** From a place on the page, as pointer events give it, to design pixels of the unmoved screen. */
  toScreen(clientX: number, clientY: number): Vec2;
  toPage(point: Vec2): Vec2;
}
