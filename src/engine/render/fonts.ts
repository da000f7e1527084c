import { first, latin, rare, rest } from 'virtual:font';
import { isLost } from '../assets/AssetError';
import { FONT_FAMILY } from '../draw/Label';
import { getHost } from '../host';
import { rangesOf, rangesWithout } from './unicodeRanges';

const FALLBACK = '"Noto Sans CJK SC", "PingFang SC", "Microsoft YaHei", sans-serif';

/** Seconds until a face that didn't come is asked for again. */
const PAUSE = 15;

/** A face with a file of its own, until it is there. */
interface LateFace {
  fetch(): Promise<{ default: string }>;
  unicodeRange: string;
  has(character: string): boolean;
  arrival?: Promise<void>;
}

const lateFaces = new Set<LateFace>();

/** All faces under one name. What none has, as in a typed name, is drawn in the system's font. */
export function registerFont(): void {
  const inFirst = new Set(first?.characters);
  const atOnce = new Set([...inFirst, ...Object.keys(rare)]);
  addFace(latin, 'U+20-7E');
  for (const [char, url] of Object.entries(rare)) addFace(url, rangesOf(char));
  lateFaces.add({
    fetch: rest,
    unicodeRange: rangesWithout([...atOnce].join('')),
    has: (character) => character > '~' && !atOnce.has(character),
  });
  if (!first) return;
  const { fetch, characters } = first;
  lateFaces.add({ fetch, unicodeRange: rangesOf(characters), has: (char) => inFirst.has(char) });
  awaitFont(characters);
}

export const cssFont = (size: number, bold: boolean) =>
  `${bold ? 'bold ' : ''}${size}px "${FONT_FAMILY}", ${FALLBACK}`;

/** Null when all characters of a text can be drawn now, else a promise that ends when they can. */
export function awaitFont(text: string): Promise<unknown> | null {
  const font = cssFont(20, false);
  const late = [...lateFaces].filter(({ has }) => [...text].some(has));
  if (!late.length && document.fonts.check(font, text)) return null;
  const arrivals = late.map((face) => (face.arrival ??= bring(face)));
  return Promise.all(arrivals)
    .then(() => document.fonts.load(font, text))
    .catch(() => null);
}

/** Whether letters that were asked for have yet to come. */
export const isFontComing = () => [...lateFaces].some(({ arrival }) => arrival);

/** From bytes, since portals may allow no font with an address but their own server's. */
function addFace(dataUrl: string, unicodeRange: string): FontFace {
  const bytes = atob(dataUrl.slice(dataUrl.indexOf(',') + 1));
  const source = Uint8Array.from(bytes, (byte) => byte.charCodeAt(0));
  const face = new FontFace(FONT_FAMILY, source, { unicodeRange });
  document.fonts.add(face);
  return face;
}

/** However long it takes: texts show in another face until then. */
async function bring(face: LateFace): Promise<void> {
  try {
    const { default: dataUrl } = await face.fetch();
    await addFace(dataUrl, face.unicodeRange).load();
  } catch (fault) {
    if (isLost(fault)) {
      await new Promise<void>((next) => getHost().clock.after(PAUSE, next));
      return bring(face);
    }
  }
  lateFaces.delete(face);
}
