import type { Node } from '@/engine';
import { Const } from '@/framework';
import type { Cell } from './cells';
import { type GridState, vGrid } from './vGrid';

/** A square, so many cells from the origin of its parent. */
export function addCell(parent: Node, [x, y]: Cell, scale: number, state: GridState): vGrid {
  const { GRID_SIZE } = Const;
  const cell = new vGrid();
  cell.setContentSize(GRID_SIZE, GRID_SIZE);
  cell.setPosition(x * GRID_SIZE * scale, y * GRID_SIZE * scale);
  cell.scale = scale;
  cell.setState(state);
  return parent.addChild(cell);
}
