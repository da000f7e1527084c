import type { Fields } from './values';

export const startsWith = (text: string, prefix: string): boolean => text.startsWith(prefix);

export const stringToByte = (text: string): number[] => [...new TextEncoder().encode(text)];

/** Cuts behind the last character that fits into `count` bytes. */
export function substrFromByte(text: string, count: number): { cutStr: string; remainStr: string } {
  let cutStr = '';
  let bytes = 0;
  for (const character of text) {
    bytes += stringToByte(character).length;
    if (bytes > count) break;
    cutStr += character;
  }
  return { cutStr, remainStr: text.slice(cutStr.length) };
}

/** A copy whose values are all texts; tables become JSON. */
export function jsonValToStr(record: Fields): Record<string, string> {
  const asText = (value: unknown) =>
    typeof value === 'object' ? JSON.stringify(value) : String(value);
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, asText(value)]));
}
