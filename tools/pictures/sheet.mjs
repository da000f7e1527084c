// Draws a contact sheet of a folder of pictures, each at its real size with its name.
// node tools/pictures/sheet.mjs 2d/map008 [out.png] [--zoom 2] [--on '#6ec6f1']
// node tools/pictures/sheet.mjs --index    writes resources/2d/README.md
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { runnerImport } from 'vite';

const ROOT = resolve(import.meta.dirname, '../..');
const RESOURCES = join(ROOT, 'resources');
const SHEET_WIDTH = 1400;
const GAP = 16;
const NAME_HEIGHT = 18;

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    index: { type: 'boolean' },
    zoom: { type: 'string', default: '1' },
    on: { type: 'string', default: '#9fc9dd' },
  },
});
const { listPictures, readPicture } = await importSource('tools/vite/pictures.ts');
const { finishSvg, svgSize } = await importSource('tools/vite/finishSvg.ts');

if (options.index) writeIndex();
else drawSheet(positionals[0] ?? '2d', positionals[1] ?? join(tmpdir(), 'sheet.png'));

async function importSource(file) {
  return (await runnerImport(join(ROOT, file))).module;
}

function drawSheet(folder, out) {
  const zoom = Number(options.zoom);
  const pictures = listPictures(RESOURCES)
    .filter((path) => path === folder || path.startsWith(`${folder}/`))
    .map((path) => ({
      path,
      text: readPicture(RESOURCES, path, finishSvg),
      size: readPicture(RESOURCES, path, svgSize),
    }));
  const { cells, height } = layOut(pictures, zoom);
  const sheet = `<svg xmlns="http://www.w3.org/2000/svg" width="${SHEET_WIDTH}" height="${height}">
<rect width="100%" height="100%" fill="${options.on}"/>${cells.join('\n')}</svg>`;
  execFileSync('rsvg-convert', ['--unlimited', '-o', out], { input: sheet });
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

function writeIndex() {
  const rows = listPictures(RESOURCES).map((path) => {
    const [width, height] = readPicture(RESOURCES, path, svgSize);
    const title =
      /<!--\s*([\s\S]*?)\s*-->/.exec(readPicture(RESOURCES, path, (text) => text))?.[1] ?? '';
    return `| \`${path}\` | ${title.replaceAll('|', '/')} | ${width} x ${height} |`;
  });
  const head =
    '# Pictures\n\nWritten by `node tools/pictures/sheet.mjs --index` from the comment that each drawing begins with.\n';
  writeFileSync(
    join(RESOURCES, '2d/README.md'),
    `${head}\n| path | what it is | size |\n|---|---|---|\n${rows.join('\n')}\n`,
  );
  console.log(`${rows.length} pictures listed`);
}
