import { textWidth } from './textWidth';

export interface TextLayout {
  readonly lines: readonly string[];
  /** Of each line, in design pixels. */
  readonly widths: readonly number[];
  readonly fontSize: number;
  readonly lineHeight: number;
  readonly width: number;
  readonly height: number;
}

export interface TextForm {
  size: number;
  /** Distance of two lines; 0 takes it from the font size. */
  lineHeight: number;
}

const AUTOMATIC_LINE = 1.25;
const SMALLEST_FONT = 4;

const OPENING = '“‘（《【「『〈([{';
const CLOSING = '，。！？、；：”’）》】」』〉…—～％,.!?;:)\\]}%';
/** A word or a single Chinese character, with the punctuation that may not be torn off it. */
const PIECES = new RegExp(
  `\\s|[${OPENING.replace('[', '\\[')}]*(?:[\\x21-\\u1fff]+|\\S)[${CLOSING}]*`,
  'gu',
);

/** Breaks a text where its own line breaks are and, given a width, where it would stick out. */
export function layOutText(text: string, form: TextForm, maxWidth = Infinity): TextLayout {
  const { size } = form;
  const lines = text
    .split('\n')
    .flatMap((line) =>
      textWidth(line, size) <= maxWidth ? [line] : splitText(line, size, maxWidth, maxWidth),
    );
  const widths = lines.map((line) => textWidth(line, size));
  const lineHeight = form.lineHeight || size * AUTOMATIC_LINE;
  return {
    lines,
    widths,
    fontSize: size,
    lineHeight,
    width: Math.max(0, ...widths),
    height: lines.length * lineHeight,
  };
}

/** The largest font, up to the given one, with which the wrapped text stays in the box. */
export function shrinkText(
  text: string,
  form: TextForm,
  width: number,
  height: number,
): TextLayout {
  const attempt = (size: number) => {
    const lineHeight = (form.lineHeight * size) / form.size;
    return layOutText(text, { size, lineHeight }, width);
  };
  const fits = (layout: TextLayout) => layout.height <= height && layout.width <= width;
  let best = attempt(form.size);
  let low = SMALLEST_FONT;
  let high = form.size;
  if (fits(best) || !width || !height) return best;
  best = attempt(low);
  while (high - low > 0.5) {
    const middle = (low + high) / 2;
    const layout = attempt(middle);
    if (fits(layout)) {
      best = layout;
      low = middle;
    } else high = middle;
  }
  return best;
}

/** Cuts a text for lines that already hold something: the first piece, maybe empty, has only `first` pixels. */
export function splitText(text: string, size: number, first: number, maxWidth: number): string[] {
  const lines: string[] = [];
  let current = '';
  let room = first;
  for (const piece of pieces(text, size, maxWidth)) {
    if (piece !== ' ' && textWidth(current + piece, size) > room && (current || room < maxWidth)) {
      lines.push(current.trimEnd());
      current = '';
      room = maxWidth;
    }
    // A blank where a line was broken belongs to neither side.
    if (current || piece !== ' ' || lines.length === 0) current += piece;
  }
  lines.push(current);
  return lines;
}

/** A word that is wider than a whole line falls apart into its characters. */
function* pieces(text: string, size: number, maxWidth: number) {
  for (const [piece] of text.matchAll(PIECES)) {
    if (textWidth(piece, size) <= maxWidth) yield piece;
    else yield* piece;
  }
}
