/* What comes from a server, from storage or from the game may be anything. These read it as what is wanted. */

export type Fields = Record<string, unknown>;

export const isAbsent = (value: unknown): value is null | undefined =>
  value === null || value === undefined;

/** A record or a list. */
export const isTable = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null;

/** Empty for all but a record. */
export const fieldsOf = (value: unknown): Fields =>
  isTable(value) && !Array.isArray(value) ? value : {};

export const toArray = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** A member by a name from outside, which may well be "constructor". */
export const memberOf = (table: unknown, name: string): unknown =>
  isTable(table) && Object.hasOwn(table, name) ? table[name] : undefined;

export function textOf(value: unknown): string {
  if (isAbsent(value)) return '';
  return isTable(value) ? JSON.stringify(value) : String(value);
}

/** A number, or a text that is one. */
export function numberOf(value: unknown, otherwise = 0): number {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return Number.isFinite(number) ? (number as number) : otherwise;
}

/** The whole number with which it begins, or 0. */
export const integerOf = (value: unknown): number => Number.parseInt(textOf(value), 10) || 0;
