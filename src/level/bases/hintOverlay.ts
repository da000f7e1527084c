/*
 * Prepares, blinks and hides the overlay that shows a player what to draw. `prepareHint` comes
 * first: it chooses between ready pictures and a sprite masked to lines, and leaves the overlay at
 * opacity 0. Blinking and hiding then work on that opacity alone.
 */
import { delay, fadeTo, forever, Mask, type Node, put, seq } from '@/engine';

const LINE_WIDTH = 10;

/** Draws the lines of a hint, or shows its pictures; hidden until somebody asks. Gives how many strokes it hints at. */
export function prepareHint(overlay: Node): number {
  const pictures = childrenOf(overlay, 'tips', 'tips1');
  const lines = childrenOf(overlay, 'points', 'points1');
  const mask = overlay.getComponent(Mask);
  const sprite = overlay.getChildByName('sprite');
  if (mask) mask.enabled = pictures.length === 0;
  if (sprite) sprite.active = pictures.length === 0;
  if (mask && pictures.length === 0) drawLines(mask, lines);
  overlay.opacity = 0;
  // With one picture and two lines this gives 1. A line without points is not drawn but still
  // counts.
  return pictures.length || lines.length;
}

export function blinkHint(overlay: Node): void {
  // A second call would otherwise leave two loops pulling at the same opacity.
  overlay.stopAllActions();
  const blink = seq(put({ opacity: 0 }), fadeTo(0.5, 255), delay(0.5), fadeTo(0.5, 0));
  overlay.runAction(forever(blink));
}

export function hideHint(overlay: Node): void {
  // The blink never ends by itself and would bring the hint back.
  overlay.stopAllActions();
  overlay.opacity = 0;
}

const childrenOf = (node: Node, ...names: string[]) =>
  names.map((name) => node.getChildByName(name)).filter((child) => child !== null);

/** The picture shows only along these lines. */
function drawLines(mask: Mask, lines: Node[]): void {
  const { graphics } = mask;
  graphics.clear();
  graphics.lineJoin = 'round';
  graphics.lineCap = 'round';
  graphics.lineWidth = LINE_WIDTH;
  graphics.strokeColor = { r: 0, g: 0, b: 0, a: 255 };
  for (const { children: points } of lines) {
    if (points.length === 0) continue;
    graphics.moveTo(points[0].x, points[0].y);
    // Places are relative to the line's own node, whose offset is not added.
    for (const { x, y } of points.slice(1)) graphics.lineTo(x, y);
    graphics.stroke();
  }
}
