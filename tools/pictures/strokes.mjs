// Cuts strokes out of a character of the game's font and prints them as a picture, for the word games.
// node tools/pictures/strokes.mjs 城                         lists its outlines, in thousandths of its size
// node tools/pictures/strokes.mjs 城 --keep 1 --size 120     the picture of these outlines
// --draw 'M435 937L…Z' adds an outline cut by hand, where the font joins two strokes; --ink '#a8683a' is the colour.
import { createRequire } from 'node:module';
import { openSync } from 'fontkit';
import { decimal, readArgs } from '../lib/args.mjs';

const FONT = '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2';
const EM = 1000;
const ASCENT = 880;
const MIDDLE = { x: 470, y: 520 };
/** Pixels of paper around the ink, so that it can be read on any picture. */
const HALO = 3;

const { values: options, positionals } = readArgs({
  keep: { type: 'string' },
  draw: { type: 'string' },
  size: decimal('120'),
  ink: { type: 'string', default: '#2b2340' },
});
const [character] = positionals;
const font = openSync(createRequire(import.meta.url).resolve(FONT));
const glyph = font.glyphForCodePoint(character.codePointAt(0));
const outlines = glyph.path.scale(1, -1).translate(0, ASCENT).toSVG().split(/(?=M)/);

if (options.keep || options.draw) {
  const kept = options.keep?.split(',').map((index) => outlines[index]) ?? [];
  console.log(pictureOf(kept.join('') + (options.draw ?? '')));
} else {
  for (const [index, outline] of outlines.entries()) console.log(index, outline);
}

/** Cut close; its comment tells where it lies in the character, for the prefab. */
function pictureOf(path) {
  const scale = options.size / EM;
  const points = [...path.matchAll(/(-?\d+) (-?\d+)/g)];
  const [across, down] = [1, 2].map((axis) => spanOf(points.map((point) => Number(point[axis]))));
  const [width, height] = [across, down].map(({ length }) => Math.ceil(length * scale) + 2 * HALO);
  const x = Math.round((across.middle - MIDDLE.x) * scale);
  const y = Math.round((MIDDLE.y - down.middle) * scale);
  const inPixels = path.replace(/(-?\d+) (-?\d+)/g, (_, px, py) =>
    [(px - across.middle) * scale + width / 2, (py - down.middle) * scale + height / 2]
      .map((value) => Number(value.toFixed(1)))
      .join(' '),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
  <!-- strokes of ${character} at ${options.size} px; they lie at ${x}, ${y} from its middle -->
  <path d="${inPixels}" fill="${options.ink}" fill-rule="evenodd" stroke="#fffaf0" stroke-width="${2 * HALO}" stroke-linejoin="round" paint-order="stroke"/>
</svg>`;
}

function spanOf(values) {
  const [low, high] = [Math.min(...values), Math.max(...values)];
  return { middle: (low + high) / 2, length: high - low };
}
