import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { build, createServer } from 'vite';
import { afterAll, describe, expect, it } from 'vitest';
import { finishSvg } from './finishSvg';
import { listPictures, pictures, readPicture } from './pictures';

const folder = mkdtempSync(join(tmpdir(), 'pictures-'));
afterAll(() => rmSync(folder, { recursive: true }));

const svg = (inside: string) => `<svg width="40" height="30" viewBox="0 0 40 30">${inside}</svg>`;

function draw(path: string, inside: string): void {
  const file = join(folder, 'resources', `${path}.svg`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, svg(inside));
}

describe('a picture', () => {
  it('gets its emoji drawn in, each with ids of its own', () => {
    const plane = '<use href="emoji:airplane-arrival" x="1" width="9" height="9"/>';
    const text = finishSvg(
      svg(`${plane}\n  <!-- twice --> <use transform="rotate(9)" href="emoji:airplane-arrival"/>`),
    );
    const ids = [...text.matchAll(/ id="([^"]+)"/g)].map(([, id]) => id);
    const targets = [...text.matchAll(/(?:url\(|href=")#([^)"]+)/g)].map(([, id]) => id);
    expect(text).not.toMatch(/emoji:|<!--|\n/);
    expect(text).toContain('<g transform="rotate(9)"><svg viewBox="0 0 32 32">');
    expect(new Set(ids).size).toBe(ids.length);
    expect(ids).toEqual(expect.arrayContaining(targets));
  });

  it.each([
    ['<use href="emoji:no-such-thing"/>', 'no-such-thing'],
    ['<g><path d="M0 0"/>', '<g> is closed by </svg>'],
    ['<path d="M0 0/>', 'broken XML'],
    ['loose words', 'broken XML'],
    ['<text>Hi</text>', '<text>'],
    ['<script/>', '<script>'],
    ['<path onload="steal()"/>', 'script'],
    ['<use href="https://example.com/a.svg#b"/>', 'outside'],
    ['<path style="fill: url( https://example.com/a )"/>', 'outside'],
    ['<path fill="url(#sky)"/>', 'nothing has the id "sky"'],
  ])('is refused with %s', (inside, reason) => {
    expect(() => finishSvg(svg(inside))).toThrow(reason);
  });
});

it('packs reach the game, and the dev server sees a new picture without a restart', async () => {
  draw('2d/ui/common/dot', '<circle r="4"/>');
  draw('2d/map008/red/balloon', '<use href="emoji:balloon"/>');
  draw('_qvsdk_ui/white_dot', '<path d="M0 0h9v9z"/>');
  const server = await createServer({
    configFile: false,
    root: folder,
    logLevel: 'silent',
    server: { middlewareMode: true, ws: false },
    plugins: [pictures(join(folder, 'resources'))],
  });
  try {
    const load = async (name: string) =>
      (await server.ssrLoadModule(`virtual:pictures/${name}`)).default;
    const packs = await load('packs');
    expect(Object.keys(packs)).toEqual(['2d/map008', '2d/ui/common', '_qvsdk_ui']);
    expect((await packs['2d/map008']()).default['2d/map008/red/balloon']).toContain('#f8312f');
    expect(await load('sizes')).toHaveProperty(['2d/ui/common/dot'], [40, 30]);

    draw('2d/map009/new', '<circle r="4"/>');
    await expect.poll(() => load('sizes')).toHaveProperty(['2d/map009/new']);
    await expect.poll(() => load('packs')).toHaveProperty(['2d/map009']);
  } finally {
    await server.close();
  }
});

it('a broken picture stops the build and is named', async () => {
  draw('2d/map010/broken', '<text>Hi</text>');
  writeFileSync(
    join(folder, 'main.js'),
    "import packs from 'virtual:pictures/packs'; console.log(packs);",
  );
  const run = build({
    configFile: false,
    root: folder,
    logLevel: 'silent',
    build: { write: false, rollupOptions: { input: join(folder, 'main.js') } },
    plugins: [pictures(join(folder, 'resources'))],
  });
  await expect(run).rejects.toThrow(/map010.broken\.svg: <text>/);
});

it('every picture of the game is sound', () => {
  const root = resolve(import.meta.dirname, '../../resources');
  const faults = listPictures(root).flatMap((path) => {
    try {
      readPicture(root, path, finishSvg);
      return [];
    } catch (error) {
      return [(error as Error).message];
    }
  });
  expect(faults).toEqual([]);
});
