type Table<T> = Record<string, T> | readonly T[];

/** Walks a record's values that are there. Whole-number keys come first, rising. A true answer ends the walk. */
export function forEachMap<T>(
  record: Table<T> | null | undefined,
  callback: (key: string, value: NonNullable<T>) => unknown,
): void {
  for (const [key, value] of Object.entries(record ?? {})) {
    if (value !== null && value !== undefined && callback(key, value)) return;
  }
}

/** A list's length, or how many values of a record are there. */
export function getObjSize(record: object | null | undefined): number {
  if (!record) return 0;
  if (Array.isArray(record)) return record.length;
  return Object.values(record).filter((value) => value !== null && value !== undefined).length;
}

/** A list's length, or how many keys a record has. */
export function getTableCount(record: object | null | undefined): number {
  return record ? Object.keys(record).length : 0;
}
