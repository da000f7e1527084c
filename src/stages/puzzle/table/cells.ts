import type { CellGrid } from '@/shell/debug/mgrDebug';

/** Counted from the lower left. Seen from the middle of a piece, both may be halves. */
export type Cell = readonly [column: number, row: number];

export const sizeOf = (grid: CellGrid) => ({ columns: grid[0]?.length ?? 0, rows: grid.length });

/** The filled cells of a shape as seen from the middle of its box, rows from the bottom. */
export function cellsAroundMiddle(shape: CellGrid): Cell[] {
  const { columns, rows } = sizeOf(shape);
  return shape.flatMap((values, row) =>
    values.flatMap((value, column): Cell[] =>
      value ? [[column - (columns - 1) / 2, row - (rows - 1) / 2]] : [],
    ),
  );
}

/** How many quarter turns clockwise an angle is: 0 to 3. */
export const quarterTurns = (angle: number) => ((Math.round(-angle / 90) % 4) + 4) % 4;

export function turned(cells: readonly Cell[], angle: number): readonly Cell[] {
  let result = cells;
  for (let i = quarterTurns(angle); i > 0; i--) result = result.map(([x, y]) => [y, -x]);
  return result;
}

export const areSideBySide = (a: Cell, b: Cell) =>
  Math.abs(a[0] - b[0]) + Math.abs(a[1] - b[1]) === 1;
