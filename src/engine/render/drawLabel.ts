import type { Label } from '../draw/Label';
import type { Color } from '../scene/geometry';
import { cssFont } from './fonts';

/** The baseline lies this share of the font size below a line's middle. */
const BASELINE = 0.36;
const SHARE = { left: 0, center: 0.5, right: 1, top: 0, bottom: 1 } as const;

/** Room around the text for outline, shadow and letters that reach out of their line. */
export const marginOf = (label: Label) =>
  Math.ceil(label.outlineWidth + label.shadowOffset + label._layout.fontSize * 0.2);

/** Draws a label's lines into its node's box, whose upper left corner is the canvas's origin. */
export function drawLabel(context: CanvasRenderingContext2D, label: Label): void {
  const { fontSize, lineHeight, lines, widths } = label._layout;
  const { width, height, color } = label.node;
  const resolution = context.getTransform().a;
  const top = (height - lines.length * lineHeight) * SHARE[label.verticalAlign];
  const each = (paint: (line: string, x: number, y: number) => void) => {
    for (const [i, line] of lines.entries()) {
      const x = (width - widths[i]!) * SHARE[label.horizontalAlign];
      const y = top + (i + 0.5) * lineHeight + BASELINE * fontSize;
      // Strokes that run across are sharp only on whole pixels.
      paint(line, x, Math.round(y * resolution) / resolution);
    }
  };

  context.font = cssFont(fontSize, label.bold);
  context.lineJoin = 'round';
  context.lineWidth = label.outlineWidth * 2;
  if (label.shadowOffset) {
    context.fillStyle = context.strokeStyle = css(label.shadowColor);
    each((line, x, y) => {
      if (label.outlineWidth) context.strokeText(line, x, y + label.shadowOffset);
      context.fillText(line, x, y + label.shadowOffset);
    });
  }
  if (label.outlineWidth) {
    context.strokeStyle = css(label.outlineColor);
    each((line, x, y) => context.strokeText(line, x, y));
  }
  context.fillStyle = css(color);
  each((line, x, y) => context.fillText(line, x, y));
}

const css = ({ r, g, b }: Color) => `rgb(${r} ${g} ${b})`;
