import type { MCItem } from './MCItem';

/** Pixels: around all items, and between two. */
export const MARGIN = 10;
const GAP = 4;

/** Sets items like words in a paragraph, down from the upper left corner. Gives the height that they take. */
export function flowLayout(items: readonly MCItem[], width: number): number {
  const rows: MCItem[][] = [[]];
  let x = MARGIN;
  for (const item of items) {
    if (x + item.width > width - 2 * MARGIN) {
      rows.push([]);
      x = MARGIN;
    }
    rows.at(-1)!.push(item);
    if (item.renderNode) item.renderNode.x = x + item.width / 2;
    x += item.width + GAP;
  }
  let top = MARGIN;
  for (const row of rows) {
    const height = Math.max(0, ...row.map((item) => item.height));
    for (const { renderNode } of row) if (renderNode) renderNode.y = -top - height / 2;
    top += height + GAP;
  }
  return top - GAP + MARGIN;
}
