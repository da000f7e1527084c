import { designView } from '../draw/designView';
import type { Vec2 } from '../scene/geometry';

/**
 * The point of the unmoved screen under a place on the page, as pointer events give it. On a phone held upright
 * the page turns the canvas by a quarter, clockwise.
 */
export function fromPage(
  canvas: HTMLCanvasElement,
  place: { clientX: number; clientY: number },
): Vec2 {
  const box = canvas.getBoundingClientRect();
  const { clientX: x, clientY: y } = place;
  return isTurned(canvas, box)
    ? designView.toWorld(y - box.top, box.right - x)
    : designView.toWorld(x - box.left, y - box.top);
}

const isTurned = (canvas: HTMLCanvasElement, box: DOMRect) =>
  box.width > box.height !== canvas.clientWidth > canvas.clientHeight;
