import { designView } from '../draw/designView';
import type { Vec2 } from '../scene/geometry';

/** The point of the unmoved screen under a place on the page, as pointer events give it. */
export function fromPage(
  canvas: HTMLCanvasElement,
  place: { clientX: number; clientY: number },
): Vec2 {
  const box = canvas.getBoundingClientRect();
  return designView.toWorld(place.clientX - box.left, place.clientY - box.top);
}

/** And back. */
export function toPage(canvas: HTMLCanvasElement, point: Vec2): Vec2 {
  const box = canvas.getBoundingClientRect();
  const place = designView.toWindow(point);
  return { x: box.left + place.x, y: box.top + place.y };
}
