/** Red, green, blue and alpha from 0 to 1. */
export type Rgba = [r: number, g: number, b: number, alpha: number];

/** Reads "rrggbb" or "rrggbbaa". */
export function parseColor(text: string): Rgba | undefined {
  if (!/^[0-9a-f]{6}([0-9a-f]{2})?$/i.test(text)) return undefined;
  const part = (i: number) => Number.parseInt(text.slice(i, i + 2) || 'ff', 16) / 255;
  return [part(0), part(2), part(4), part(6)];
}
