import styles from '@fontsource/zcool-kuaile/index.css?raw';
import { FONT_FAMILY } from '../draw/Label';

const FALLBACK = '"Noto Sans CJK SC", "PingFang SC", "Microsoft YaHei", sans-serif';

const urls = import.meta.glob<string>(
  [
    '/node_modules/@fontsource/zcool-kuaile/files/zcool-kuaile-*-400-normal.woff2',
    '!**/*-chinese-simplified-*',
  ],
  { query: '?url', import: 'default', eager: true },
);

/** The font comes in some ninety pieces; a browser fetches those whose characters are asked for. */
export function registerFont(): void {
  const places = new Map(Object.entries(urls).map(([file, url]) => [lastPart(file), url]));
  for (const [, file, unicodeRange] of styles.matchAll(
    /url\(([^)]+\.woff2)\)[^}]*?unicode-range:\s*([^;]+);/g,
  )) {
    const url = places.get(lastPart(file!));
    if (url) document.fonts.add(new FontFace(FONT_FAMILY, `url(${url})`, { unicodeRange }));
  }
}

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);

export const cssFont = (size: number, bold: boolean) =>
  `${bold ? 'bold ' : ''}${size}px "${FONT_FAMILY}", ${FALLBACK}`;

/** Null when all characters of a text can be drawn now, else a promise that ends when they can or never will. */
export function awaitFont(text: string): Promise<unknown> | null {
  const font = cssFont(20, false);
  if (document.fonts.check(font, text)) return null;
  return document.fonts.load(font, text).catch(() => null);
}
