/** A data file of the editors is an object of lists: grids, or maps of points. */
export interface DataFormat {
  isSound(item: unknown, index: number, entry: unknown[]): boolean;
  /** As the files have it, so that a change shows in few lines. */
  layOut(entry: unknown[]): string;
}

export const GRIDS: DataFormat = {
  isSound: (row, _index, [first]) =>
    Array.isArray(row) &&
    row.length === (first as unknown[]).length &&
    row.every((cell) => cell === 0 || cell === 1),
  layOut: (rows) => JSON.stringify(rows),
};

export const POINTS: DataFormat = {
  isSound: (point, index) =>
    isRecord(point) &&
    point.pointId === index &&
    Number.isFinite(point.startPosX) &&
    Number.isFinite(point.startPosY) &&
    [undefined, 0, 1].includes(point.locked as number) &&
    Array.isArray(point.allTargetPointId) &&
    point.allTargetPointId.every((id) => Number.isInteger(id) && id >= 0),
  layOut: (points) => `[${points.map((point) => `\n    ${JSON.stringify(point)}`).join(',')}\n  ]`,
};

/** The file's text for what an editor has sent; null when that is broken. */
export function toText(sent: string, { isSound, layOut }: DataFormat): string | null {
  const data = parse(sent);
  if (!isRecord(data)) return null;
  const lines: string[] = [];
  for (const [key, entry] of Object.entries(data)) {
    if (!Array.isArray(entry) || !entry.every(isSound)) return null;
    lines.push(`  ${JSON.stringify(key)}: ${layOut(entry)}`);
  }
  // Every save brings an entry.
  return lines.length ? `{\n${lines.join(',\n')}\n}\n` : null;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
