// Draws a contact sheet of a figure's movements, one row each, time running to the right:
//   node tools/skeleton/preview.mjs quibbet [idle,walk,…] [--skin normal1] [--frames 10] [--zoom 1] [--back night] [--out sheet.png]
//     [--wear maozi=2d/part/10001,hang01=2d/part/20001@-2:50]   hangs pictures on bones
import { readFile } from 'node:fs/promises';
import { runnerImport } from 'vite';
import { count, decimal, readArgs, size } from '../lib/args.mjs';
import { savePng } from '../lib/savePng.mjs';

const load = async (file) => (await runnerImport(file, { logLevel: 'error' })).module;
const { AnimationState, SkeletonPose, loadSkeletonData, readParts } = await load(
  '/src/engine/skeleton/index.ts',
);
const { finishSvg } = await load('/tools/vite/finishSvg.ts');

const { values: options, positionals } = readArgs({
  skin: { type: 'string', default: 'normal' },
  frames: count('10'),
  zoom: decimal('1'),
  back: { type: 'string', default: 'day' },
  cell: size('130x130'),
  feet: decimal('0.82'),
  out: { type: 'string', default: '.cache/sheet.png' },
  wear: { type: 'string', default: '' },
});
const [name = 'quibbet', wanted] = positionals;
const backs = {
  day: '#bfe6f7',
  night: '#2c3560',
  desert: '#f3d489',
  grass: '#a5dca0',
  white: '#fff',
};
const { frames, zoom, cell } = options;
const captionWidth = 110;

const folder = new URL('../../resources/skeleton/', import.meta.url);
const data = await loadSkeletonData(name, async (file) =>
  JSON.parse(await readFile(new URL(`${file}.json`, folder), 'utf8')),
);
const drawings = await Promise.all(data.sources.map(readDrawing));
const animations = wanted ? wanted.split(',') : data.animationNames;

const worn = await Promise.all(options.wear.split(',').filter(Boolean).map(readWorn));
const missing = new Set();
const rows = animations.map(drawRow).join('');
const width = captionWidth + frames * cell.width;
const height = animations.length * cell.height;
const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * zoom}" height="${height * zoom}" viewBox="0 0 ${width} ${height}">
<rect width="100%" height="100%" fill="${backs[options.back] ?? options.back}"/>${rows}</svg>`;
savePng(svg, options.out);
console.log(`${options.out}: ${animations.length} movements`);
if (missing.size > 0) console.log(`parts that no drawing has: ${[...missing].join(', ')}`);

async function readDrawing(source) {
  const file = new URL(`${source}.svg`, folder);
  const text = await readFile(file, 'utf8').catch(() => '');
  return readParts(`${source}.svg`, text && finishSvg(text));
}

async function readWorn(text) {
  const [bone, path, x = 0, y = 0] = text.split(/[=@:]/);
  const svg = finishSvg(await readFile(new URL(`../${path}.svg`, folder), 'utf8'));
  const [width, height] = ['width', 'height'].map((side) =>
    Number(svg.match(new RegExp(` ${side}="([\\d.]+)"`))[1]),
  );
  const slot = data.slots.findLastIndex((slot) => slot.bone === data.findBone(bone));
  return { slot, x: Number(x) - width / 2, y: -Number(y) - height / 2, svg };
}

function drawRow(animation, row) {
  const pose = new SkeletonPose(data);
  pose.skin = options.skin;
  const state = new AnimationState(data);
  state.set(animation, false);
  const length = state.duration;
  const ground = (row + options.feet) * cell.height;
  const cells = Array.from({ length: frames }, (_, i) => {
    state.time = (length * i) / Math.max(1, frames - 1);
    state.apply(pose);
    return `<g transform="translate(${captionWidth + (i + 0.5) * cell.width} ${ground})">${pose.slots.map((slot, i) => drawSlot(slot) + drawWorn(slot, i)).join('')}</g>`;
  });
  return `<rect y="${ground}" width="100%" height="1" fill="#0003"/><rect y="${row * cell.height}" width="100%" height="1" fill="#fff6"/>
<text x="6" y="${ground - 30}" font-size="13" font-family="sans-serif">${animation}</text>
<text x="6" y="${ground - 14}" font-size="11" font-family="sans-serif">${length.toFixed(2)} s</text>${cells.join('')}`;
}

function drawSlot(slot) {
  if (!slot.picture || slot.alpha <= 0) return '';
  const { part: partName, x, y, rotation, scaleX, scaleY } = slot.picture;
  const part = drawings.find((parts) => parts.has(partName))?.get(partName);
  if (!part) {
    missing.add(partName);
    return '';
  }
  const { a, b, c, d, tx, ty } = slot.bone;
  const place = `matrix(${a} ${-b} ${-c} ${d} ${tx} ${-ty}) translate(${x} ${-y}) rotate(${-rotation}) scale(${scaleX} ${scaleY})`;
  const picture = part.svg.replace('<svg ', `<svg x="${part.left}" y="${part.top}" `);
  return `<g transform="${place}" opacity="${slot.alpha}">${tint(slot, picture)}</g>`;
}

function drawWorn({ bone: { a, b, c, d, tx, ty } }, index) {
  return worn
    .filter(({ slot }) => slot === index)
    .map(({ x, y, svg }) => {
      const place = `matrix(${a} ${-b} ${-c} ${d} ${tx} ${-ty})`;
      return `<g transform="${place}">${svg.replace('<svg ', `<svg x="${x}" y="${y}" `)}</g>`;
    })
    .join('');
}

function tint({ r, g, b }, picture) {
  if (r === 1 && g === 1 && b === 1) return picture;
  const id = `t${Math.random().toString(36).slice(2)}`;
  return `<filter id="${id}" color-interpolation-filters="sRGB" x="-50%" y="-50%" width="200%" height="200%"><feColorMatrix values="${r} 0 0 0 0  0 ${g} 0 0 0  0 0 ${b} 0 0  0 0 0 1 0"/></filter><g filter="url(#${id})">${picture}</g>`;
}
