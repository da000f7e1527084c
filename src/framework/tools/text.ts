/** Length in which Chinese characters count twice. */
export function getStrByteLen(text: string): number {
  let length = 0;
  for (let i = 0; i < text.length; i++) length += text.charCodeAt(i) <= 128 ? 1 : 2;
  return length;
}

/** 1999 becomes "1.99k"; digits are cut, not rounded. */
export function formatNumToStr(value: number): string {
  if (value >= 1e9) return `${cut(value / 1e9, 100)}km`;
  if (value >= 1e6) return `${cut(value / 1e6, 100)}m`;
  if (value >= 1e3) return `${cut(value / 1e3, 100)}k`;
  return String(cut(value, 10));
}

/** At least `width` digits: 9 becomes "09". */
export function prefixInteger(n: number, width: number): string {
  return String(n).padStart(width, '0');
}

/** The detour over twelve digits keeps 1.15 from becoming 1.14. */
const cut = (value: number, steps: number) =>
  Math.trunc(Number((value * steps).toPrecision(12))) / steps;
