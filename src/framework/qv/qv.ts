import { getHost, tweenFloat } from '@/engine';
import { format } from './format';

/** A deep copy of records and lists; functions and other objects inside are shared. */
function clone<T>(value: T): T {
  if (Array.isArray(value)) return value.map(clone) as T;
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, clone(inner)])) as T;
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Writes a value's members to the log. */
function dump(value: unknown): void {
  getHost().log('log', JSON.stringify(value, null, 2));
}

/** How many keys a record has, or a list's length. */
function length(value: object): number {
  return Object.keys(value).length;
}

/** The local moment by letters: "yyyyMMddhhmmss". */
function formatDate(date: Date, pattern: string): string {
  const parts: Record<string, number> = {
    yyyy: date.getFullYear(),
    MM: date.getMonth() + 1,
    dd: date.getDate(),
    hh: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  };
  return pattern.replace(/yyyy|MM|dd|hh|mm|ss/g, (sign) => String(parts[sign]).padStart(2, '0'));
}

/** General helpers. */
export const qv = { format, clone, dump, length, formatDate, actionFloat: tweenFloat };
