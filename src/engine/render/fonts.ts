import { chinese, latin, rare } from 'virtual:font';
import { FONT_FAMILY } from '../draw/Label';

const FALLBACK = '"Noto Sans CJK SC", "PingFang SC", "Microsoft YaHei", sans-serif';

/** All faces under one name. What none has, as in a typed name, is drawn in the system's font. */
export function registerFont(): void {
  const faces = [
    new FontFace(FONT_FAMILY, `url(${chinese})`, { unicodeRange: 'U+80-FFFF' }),
    new FontFace(FONT_FAMILY, `url(${latin})`, { unicodeRange: 'U+20-7E' }),
    ...Object.entries(rare).map(([char, url]) => {
      const unicodeRange = `U+${char.codePointAt(0)!.toString(16)}`;
      return new FontFace(FONT_FAMILY, `url(${url})`, { unicodeRange });
    }),
  ];
  for (const face of faces) {
    document.fonts.add(face);
    // A lost font is no reason to stop.
    face.load().catch(() => {});
  }
}

export const cssFont = (size: number, bold: boolean) =>
  `${bold ? 'bold ' : ''}${size}px "${FONT_FAMILY}", ${FALLBACK}`;

/** Null when all characters of a text can be drawn now, else a promise that ends when they can or never will. */
export function awaitFont(text: string): Promise<unknown> | null {
  const font = cssFont(20, false);
  if (document.fonts.check(font, text)) return null;
  return document.fonts.load(font, text).catch(() => null);
}
