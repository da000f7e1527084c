/** One drawn piece of a figure: a picture with (0, 0) at the joint on which it turns. */
export interface Part {
  readonly name: string;
  /** Left and upper edge, seen from the joint; y goes down as in the drawing. */
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
  /** The part as an SVG document of its own, at its size in design pixels. */
  readonly svg: string;
}

const REFERENCE = /url\(#|href="#/;
const SYMBOL = /<symbol\b([^>]*)>([\s\S]*?)<\/symbol>/g;
const attribute = (text: string, name: string) =>
  text.match(new RegExp(`\\b${name}="([^"]*)"`))?.[1];

/** Takes a figure's drawing apart. What stands in `<defs>` is given to every part that refers to it. */
export function readParts(file: string, svg: string): Map<string, Part> {
  const defs = [...svg.matchAll(/<defs>[\s\S]*?<\/defs>/g)].join('');
  const parts = new Map<string, Part>();
  for (const [, head = '', content = ''] of svg.matchAll(SYMBOL)) {
    const name = attribute(head, 'id') ?? '';
    const box = (attribute(head, 'viewBox') ?? '').split(/[\s,]+/).map(Number);
    const [left = Number.NaN, top, width, height] = box;
    if (!name || box.length !== 4 || box.some(Number.isNaN))
      throw new Error(`${file}: a symbol "${name}" lacks its id or viewBox`);
    parts.set(name, {
      name,
      left,
      top: top!,
      width: width!,
      height: height!,
      svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${box.join(' ')}">${REFERENCE.test(content) ? defs : ''}${content}</svg>`,
    });
  }
  return parts;
}
