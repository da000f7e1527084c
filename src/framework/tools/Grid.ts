export type GridBounds = [minX: number, maxY: number, maxX: number, minY: number];

/** Values on whole-numbered places, also negative ones; y grows upwards. */
export class Grid<T = number> {
  /** By row, then by column. */
  readonly rows = new Map<number, Map<number, T>>();

  getValue(x: number, y: number): T | undefined {
    return this.rows.get(y)?.get(x);
  }

  /** Without a value the place is free again. */
  setValue(x: number, y: number, value?: T | null): void {
    const row = this.rows.get(y) ?? new Map<number, T>();
    if (value === undefined || value === null) row.delete(x);
    else row.set(x, value);
    if (row.size) this.rows.set(y, row);
    else this.rows.delete(y);
  }

  forEach(visit: (value: T, x: number, y: number) => void): void {
    for (const [y, row] of this.rows) for (const [x, value] of row) visit(value, x, y);
  }

  /** Of an empty grid: as if it held one value at (0, 0). */
  _calcBounds(): GridBounds {
    if (!this.rows.size) return [0, 0, 0, 0];
    const ys = [...this.rows.keys()];
    const xs = [...this.rows.values()].flatMap((row) => [...row.keys()]);
    return [Math.min(...xs), Math.max(...ys), Math.max(...xs), Math.min(...ys)];
  }

  /** "minX|minY|width|", then a 1 for each place that holds the value and a 0 for others, the lowest row first. */
  serializeToText(value: T): string {
    const [minX, maxY, maxX, minY] = this._calcBounds();
    let text = `${minX}|${minY}|${maxX - minX + 1}|`;
    for (let y = minY; y <= maxY; y++) {
      for (let x = minX; x <= maxX; x++) text += this.getValue(x, y) === value ? '1' : '0';
    }
    return text;
  }
}
