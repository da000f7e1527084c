import { first, latin, rare, rest } from 'virtual:font';
import { FONT_FAMILY } from '../draw/Label';
import { rangesOf, rangesWithout } from './unicodeRanges';

const FALLBACK = '"Noto Sans CJK SC", "PingFang SC", "Microsoft YaHei", sans-serif';

/** All faces under one name. What none has, as in a typed name, is drawn in the system's font. */
export function registerFont(): void {
  const add = (url: string, unicodeRange: string) => {
    const face = new FontFace(FONT_FAMILY, `url(${url})`, { unicodeRange });
    document.fonts.add(face);
    return face;
  };
  const others = add(rest, rangesWithout((first?.characters ?? '') + Object.keys(rare).join('')));
  const atOnce = [
    first ? add(first.url, rangesOf(first.characters)) : others,
    add(latin, 'U+20-7E'),
    ...Object.entries(rare).map(([char, url]) => add(url, rangesOf(char))),
  ];
  // A lost font is no reason to stop.
  for (const face of atOnce) face.load().catch(() => {});
}

export const cssFont = (size: number, bold: boolean) =>
  `${bold ? 'bold ' : ''}${size}px "${FONT_FAMILY}", ${FALLBACK}`;

/** Null when all characters of a text can be drawn now, else a promise that ends when they can or never will. */
export function awaitFont(text: string): Promise<unknown> | null {
  const font = cssFont(20, false);
  if (document.fonts.check(font, text)) return null;
  return document.fonts.load(font, text).catch(() => null);
}
