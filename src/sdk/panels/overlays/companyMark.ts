import { type Color, color, type Vec2, WHITE } from '@/engine';
import { addBox, BLACK, cardWidthIn } from '../nodes';
import type { Patch, Surface } from '../Surface';

/** Of one character, in pixels. */
const CELL = { width: 2, height: 3 };
const INKS: Record<string, Color> = { ' ': WHITE, '@': BLACK, 0: color(64, 64, 64) };
const OTHER_INK = color(128, 128, 128);

/** The maker's mark: a picture made of characters, on a white card. A click beside the card closes it. */
export function showCompanyMark(surface: Surface, art: string): void {
  const root = surface.open('showCompanyMark', 'mark');
  if (!root) return;
  const { bCentred, cellShift } = surface.variant.mark;
  surface.shade(root, undefined, () => root.destroy());
  const width = cardWidthIn(root);
  const height = (width * 9) / 16;
  const card = addBox(root, 'card', { y: bCentred ? 0 : (width - height) / 2, width, height });
  surface.onClick(surface.fill(card, WHITE));
  surface.paint(card, cellsOf(art.split('\n'), cellShift));
}

/** Each line is centred by its own length. */
function cellsOf(lines: string[], shift: Vec2): Patch[] {
  return lines.flatMap((line, row) =>
    line.split('').flatMap((character, column) => {
      if (character === '\r') return [];
      const x = CELL.width * (column - line.length / 2) + shift.x;
      const y = CELL.height * (lines.length / 2 - row) + shift.y;
      return { x, y, ...CELL, paint: INKS[character] ?? OTHER_INK };
    }),
  );
}
