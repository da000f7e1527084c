import { basename } from 'node:path';
import { TABLE_KEYS } from '../../src/shell/tables/tableKeys.ts';

export interface Table {
  types: string[];
  fields: string[];
  values: string[][];
}

interface Row {
  /** The line on which the row begins. */
  line: number;
  cells: string[];
}

const NUMBER = /^-?\d+(\.\d+)?$/;

/** What a cell of each type must look like; an empty cell is always allowed. */
const CELL_RULES: Record<string, { wants: string; holds: (cell: string) => boolean }> = {
  I: { wants: 'a number', holds: (cell) => NUMBER.test(cell) },
  F: { wants: 'a number', holds: (cell) => NUMBER.test(cell) },
  S: { wants: 'a text', holds: () => true },
  B: { wants: 'TRUE or nothing', holds: (cell) => cell === 'TRUE' },
  O: { wants: 'a JSON object or list', holds: (cell) => typeof parseJson(cell) === 'object' },
  A: { wants: 'a JSON list', holds: (cell) => Array.isArray(parseJson(cell)) },
};

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

function parseCsv(text: string, file: string): Row[] {
  const rows: Row[] = [];
  let row: Row = { line: 1, cells: [] };
  let line = 1;
  // A cell (quoted or bare) and what ends it.
  const cell = /("(?:[^"]|"")*"|[^",\r\n]*)(,|\r?\n|$)/y;
  while (cell.lastIndex < text.length) {
    const match = cell.exec(text);
    if (!match) throw new Error(`${file}, line ${line}: a quote stands alone`);
    const [, raw = '', end] = match;
    row.cells.push(raw.startsWith('"') ? raw.slice(1, -1).replaceAll('""', '"') : raw);
    line += match[0].split('\n').length - 1;
    if (end === ',' && cell.lastIndex < text.length) continue;
    if (end === ',') row.cells.push('');
    if (row.cells.length > 1 || row.cells[0]) rows.push(row);
    row = { line, cells: [] };
  }
  return rows;
}

/** Reads one table and checks every cell. Throws with file, line and column. */
export function readTable(text: string, file: string): Table {
  const [head, codes, ...rows] = parseCsv(text.replace(/^\uFEFF/, ''), file);
  if (!head || !codes) throw new Error(`${file}: the lines with field names and types are missing`);
  const fields = head.cells;
  const types = codes.cells;

  const fail = (row: Row, column: number, why: string): never => {
    throw new Error(
      `${file}, line ${row.line}, column ${column + 1} (${fields[column] ?? 'no name'}): ${why}`,
    );
  };
  const checkLength = (row: Row) => {
    if (row.cells.length === fields.length) return;
    fail(
      row,
      Math.min(row.cells.length, fields.length),
      `${row.cells.length} cells for ${fields.length} fields`,
    );
  };

  checkLength(codes);
  for (const [column, type] of types.entries()) {
    if (!CELL_RULES[type]) fail(codes, column, `unknown type "${type}"`);
  }
  for (const row of rows) {
    checkLength(row);
    for (const [column, cell] of row.cells.entries()) {
      const rule = CELL_RULES[types[column]!]!;
      if (cell !== '' && !rule.holds(cell)) fail(row, column, `"${cell}" is not ${rule.wants}`);
    }
  }
  checkKeys(basename(file, '.csv'), fields, rows, fail);
  return { types, fields, values: rows.map((row) => row.cells) };
}

function checkKeys(
  name: string,
  fields: string[],
  rows: Row[],
  fail: (row: Row, column: number, why: string) => never,
) {
  const keying: readonly string[] | undefined = TABLE_KEYS[name as keyof typeof TABLE_KEYS];
  if (!keying) throw new Error(`${name}.csv: no such table in src/shell/tables/tableKeys.ts`);
  const [mode, ...keys] = keying;
  const columns = keys.map((key) => fields.indexOf(key));
  const missing = columns.indexOf(-1);
  if (missing >= 0) throw new Error(`${name}.csv: the key field ${keys[missing]} is missing`);

  const seen = new Map<string, number>();
  for (const row of rows) {
    for (const column of columns)
      if (row.cells[column] === '') fail(row, column, 'the key is empty');
    if (!mode!.endsWith('m')) continue;
    const key = columns.map((column) => row.cells[column]).join(', ');
    if (seen.has(key))
      fail(row, columns.at(-1)!, `"${key}" already stands in line ${seen.get(key)}`);
    seen.set(key, row.line);
  }
}
