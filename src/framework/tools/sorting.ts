/** A sorted copy. Later fields decide where earlier ones are equal; "-age" puts the highest first. */
export function sortArrayByField<T extends object>(
  list: readonly T[],
  fields: string | readonly string[],
): T[] {
  const orders = [fields].flat().map((field) => {
    const falling = field.startsWith('-');
    return { field: falling ? field.slice(1) : field, sign: falling ? -1 : 1 };
  });
  return [...list].sort((a, b) => {
    for (const { field, sign } of orders) {
      const value = Reflect.get(a, field) as number | null | undefined;
      if (value === null || value === undefined) continue;
      const difference = sign * (value - (Reflect.get(b, field) as number));
      if (difference) return difference;
    }
    return 0;
  });
}

/** In place, by swapping neighbours. */
export function bubbleSort<T>(list: T[], compare: (a: T, b: T) => number): T[] {
  for (let end = list.length - 1; end > 0; end--) {
    for (let i = 0; i < end; i++) {
      if (compare(list[i], list[i + 1]) > 0) [list[i], list[i + 1]] = [list[i + 1], list[i]];
    }
  }
  return list;
}

interface Tile {
  x: number;
  y: number;
  right: number;
  top: number;
}

/** Whether `a` has to be drawn before `b`. */
const precedes = (a: Tile, b: Tile) => b.right > a.x && b.top > a.y;

/** Tiles in the order in which they cover each other; those that cover none come last. */
export function sortTiles<T extends Tile>(tiles: readonly T[]): T[] {
  const sorted = new Set<T>();
  const entered = new Set<T>();
  const place = (tile: T) => {
    if (entered.has(tile)) return;
    entered.add(tile);
    for (const other of tiles) if (other !== tile && precedes(other, tile)) place(other);
    sorted.add(tile);
  };
  const isRelated = (tile: T) =>
    tiles.some((other) => other !== tile && (precedes(tile, other) || precedes(other, tile)));
  for (const tile of tiles) if (isRelated(tile)) place(tile);
  return [...sorted, ...tiles.filter((tile) => !sorted.has(tile))];
}

export const _origin_sortTiles = sortTiles;
