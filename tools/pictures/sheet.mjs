// Draws a contact sheet of folders of pictures, each at its real size with its name.
// node tools/pictures/sheet.mjs 2d/map008 [2d/map009 …] [out.png] [--zoom 2] [--on '#6ec6f1']
// node tools/pictures/sheet.mjs --index [2d/game]    lists the pictures, each with its size and what it shows
import { join, posix, resolve } from 'node:path';
import { runnerImport } from 'vite';
import { decimal, readArgs } from '../lib/args.mjs';
import { savePng } from '../lib/savePng.mjs';

const ROOT = resolve(import.meta.dirname, '../..');
const RESOURCES = join(ROOT, 'resources');
const SHEET_WIDTH = 1400;
const GAP = 16;
const NAME_HEIGHT = 18;

const { values: options, positionals } = readArgs({
  index: { type: 'boolean' },
  zoom: decimal('1'),
  on: { type: 'string', default: '#9fc9dd' },
});
const { listPictures, readPicture } = await importSource('tools/vite/pictures.ts');
const { finishSvg, svgSize } = await importSource('tools/vite/finishSvg.ts');

const out = positionals.find((word) => word.endsWith('.png')) ?? join(ROOT, '.cache/sheet.png');
const folders = positionals.filter((word) => word !== out);
const isAskedFor = (path) =>
  folders.some((folder) => `${path}/`.startsWith(posix.join(folder, '/')));
const paths = listPictures(RESOURCES).filter((path) => !folders.length || isAskedFor(path));

if (options.index) printIndex();
else drawSheet();

async function importSource(file) {
  return (await runnerImport(join(ROOT, file))).module;
}

function drawSheet() {
  const pictures = paths.map((path) => ({
    path,
    text: readPicture(RESOURCES, path, finishSvg),
    size: readPicture(RESOURCES, path, svgSize),
  }));
  const { cells, height } = layOut(pictures, options.zoom);
  const sheet = `<svg xmlns="http://www.w3.org/2000/svg" width="${SHEET_WIDTH}" height="${height}">
<rect width="100%" height="100%" fill="${options.on}"/>${cells.join('\n')}</svg>`;
  savePng(sheet, out);
  console.log(`${pictures.length} pictures: ${out}`);
}

function layOut(pictures, zoom) {
  const cells = [];
  let [x, y, rowHeight] = [GAP, GAP, 0];
  pictures.forEach(({ path, text, size }, index) => {
    const fit = Math.min(zoom, (SHEET_WIDTH - 2 * GAP) / size[0]);
    const [width, height] = size.map((side) => side * fit);
    const name = path.split('/').pop();
    const cellWidth = Math.max(width, name.length * 7);
    if (x + cellWidth > SHEET_WIDTH - GAP)
      [x, y, rowHeight] = [GAP, y + rowHeight + GAP + NAME_HEIGHT, 0];
    cells.push(
      place(text, index, { x, y, width, height }),
      `<text x="${x}" y="${y + height + 13}" font-family="sans-serif" font-size="12" fill="#2b2340">${name}</text>`,
    );
    x += cellWidth + GAP;
    rowHeight = Math.max(rowHeight, height);
  });
  return { cells, height: y + rowHeight + NAME_HEIGHT + GAP };
}

function place(text, index, frame) {
  const [width, height] = svgSize(text);
  const attributes = Object.entries(frame)
    .map(([key, value]) => `${key}="${value}"`)
    .join(' ');
  const viewBox = /^<svg[^>]*viewBox="([^"]+)"/.exec(text)?.[1] ?? `0 0 ${width} ${height}`;
  return text
    .replace(/(\sid="|url\(#|href="#)/g, `$1p${index}-`)
    .replace(/^<svg[^>]*>/, `<svg ${attributes} viewBox="${viewBox}">`);
}

/** What a picture shows is told by the comment that it begins with. */
function printIndex() {
  // Whoever reads may stop early, as `head` does.
  process.stdout.on('error', () => process.exit());
  for (const path of paths) {
    const source = readPicture(RESOURCES, path, (text) => text);
    const title = /<!--\s*([\s\S]*?)\s*-->/.exec(source)?.[1].replace(/\s+/g, ' ') ?? '';
    console.log(`${path}  ${svgSize(source).join(' x ')}  ${title}`);
  }
}
