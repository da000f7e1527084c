import type { Node } from '@/engine';
import { addBox, addLabel } from '../nodes';
import type { Surface } from '../Surface';

const SIZE = { width: 160, height: 56 };
const GAP = 30;
const CAPTION = { width: 150, height: 46 };

/** The blue buttons of a dialog, side by side around its middle. The caller says what they do. */
export function addButtonRow(surface: Surface, parent: Node, y: number, names: string[]): Node[] {
  const overflow = surface.variant.overflow === 'shrink' ? 'shrink' : 'none';
  return names.map((name, index) => {
    const x = (index - (names.length - 1) / 2) * (SIZE.width + GAP);
    const button = addBox(parent, 'button', { x, y, ...SIZE });
    surface.frame(button, 'btn_01');
    addLabel(button, name, { fontSize: 30, overflow }, CAPTION);
    return button;
  });
}

/** For `onClick`: the node swells under the finger. */
export const swell = (node: Node) => (bDown: boolean) => node.setScale(bDown ? 1.1 : 1);
