import { getHost } from '@/engine';

/** A table as it comes: every cell a text. */
export interface RawTable {
  readonly types: readonly string[];
  readonly fields: readonly string[];
  readonly values: readonly (readonly string[])[];
}

type Row = Record<string, unknown>;
type Container = Record<string, unknown> | Row[];

/** What a cell of each type becomes. Readers may use empty numbers, lists and records without a test. */
const CELLS: Record<string, (cell: string) => unknown> = {
  I: (cell) => Number(cell),
  F: (cell) => Number(cell),
  S: (cell) => cell,
  B: (cell) => cell === 'TRUE',
  O: (cell) => (cell ? JSON.parse(cell) : {}),
  A: (cell) => (cell ? JSON.parse(cell) : []),
};

/** Without a prototype: no key of a table can meet a name that every object has. */
const emptyMap = (): Record<string, unknown> => Object.create(null);

export const CfgParser = {
  /** Null when the table can't be read. */
  parseCfgByJsonObj(
    name: string,
    table: RawTable,
    [mode, ...keyFields]: readonly string[],
  ): Container | null {
    try {
      const { types, fields } = table;
      const rows = table.values.map((cells) => {
        const row: Row = {};
        fields.forEach((field, i) => {
          row[field] = CELLS[types[i]](cells[i] ?? '');
        });
        return row;
      });
      return CfgParser.formatDb(name, rows, mode, keyFields);
    } catch (error) {
      getHost().log('warn', `CfgParser ${name}`, error);
      return null;
    }
  },

  /**
   * Keys rows by the given fields, one letter of the mode for each level: "m" ends in one row, "a" in a list
   * of rows.
   */
  formatDb(
    name: string,
    rows: readonly Row[],
    mode: string,
    keyFields: readonly string[],
  ): Container {
    if (mode === 'a') return [...rows];
    const result = emptyMap();
    const isList = mode.endsWith('a');
    for (const row of rows) {
      const keys = keyFields
        .slice(0, isList ? mode.length - 1 : mode.length)
        .map((f) => String(row[f]));
      const last = keys.pop()!;
      let at = result;
      for (const key of keys) at = (at[key] ??= emptyMap()) as Record<string, unknown>;
      if (isList) ((at[last] ??= []) as Row[]).push(row);
      else {
        if (last in at) warnOverwritten(name, [...keys, last], at[last]);
        at[last] = row;
      }
    }
    return result;
  },
};

function warnOverwritten(name: string, keys: string[], row: unknown): void {
  const path = `db${keys.map((key) => `[${key}]`).join('')}`;
  getHost().log('warn', `[警告] CfgParser.formatDb  ${name} 字段被覆盖！${path}`, row);
}
