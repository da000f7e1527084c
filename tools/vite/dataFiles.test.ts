import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { dataFiles } from './dataFiles.ts';

const DATA = 'resources/cfg/data';
const [BOARDS, SHAPES, MAPS] = ['map_grid', 'texture_grid', 'map_pointLine_start'].map(
  (name) => `${DATA}/${name}.json`,
);
const POINT = { pointId: 0, startPosX: 0, startPosY: 0, allTargetPointId: [] };

const root = mkdtempSync(join(tmpdir(), 'data-files-'));
let server: ViteDevServer;
let page: URL;

beforeAll(async () => {
  cpSync(DATA, join(root, DATA), { recursive: true });
  const options = { port: 0, watch: null, ws: false as const };
  server = await createServer({ root, configFile: false, plugins: [dataFiles()], server: options });
  await server.listen();
  page = new URL(server.resolvedUrls!.local[0]);
});

afterAll(async () => {
  await server.close();
  rmSync(root, { recursive: true });
});

/** Not by `fetch`, which would tidy the path and keep some headers to itself. */
const ask = (path: string, body?: string, headers: object = { referer: page.href }) =>
  new Promise<{ status?: number; text: string }>((resolve) => {
    const options = { path: `/__files/${path}`, method: body ? 'POST' : 'GET' };
    request(page, { ...options, headers: { ...headers } }, async (answer) => {
      resolve({ status: answer.statusCode, text: (await answer.toArray()).join('') });
    }).end(body);
  });

const stored = (path: string) => readFileSync(join(root, path), 'utf8');
const everything = () => readdirSync(join(root, DATA)).map((name) => stored(`${DATA}/${name}`));

test.each([BOARDS, SHAPES, MAPS])('%s, read and written back, is the same text', async (path) => {
  const before = stored(path);
  const compact = JSON.stringify(JSON.parse((await ask(path)).text));
  expect((await ask(path, compact)).status).toBe(200);
  expect(stored(path)).toBe(before);
});

test('a page that loads after a save gets the new data', async () => {
  const served = async () => (await server.transformRequest(`/${BOARDS}`))?.code;
  expect(await served()).not.toContain('77');
  await ask(BOARDS, '{"77":[[0,1]]}');
  expect(await served()).toContain('77');
});

test('other files, other pages and broken data are refused, and nothing changes', async () => {
  const sound = '{"1":[[1]]}';
  const mapWith = (fault: object) => JSON.stringify({ 1: [{ ...POINT, ...fault }] });
  const cases: [number, ...Parameters<typeof ask>][] = [
    [404, `${DATA}/map_pointLine.json`],
    [404, `${DATA}/map_pointLine.json`, mapWith({})],
    [404, `${BOARDS}/../../../../index.html`, sound],
    [403, BOARDS, sound, {}],
    [403, BOARDS, sound, { origin: 'null', referer: page.href }],
    [403, BOARDS, sound, { origin: 'http://localhost:1' }],
    [403, BOARDS, undefined, { origin: 'http://localhost:1' }],
    [403, BOARDS, sound, { origin: 'http://rebound.test', host: 'rebound.test' }],
    [400, BOARDS, '{"1":[[1]'],
    [400, BOARDS, '{}'],
    [400, BOARDS, '[[[1]]]'],
    [400, BOARDS, '{"1":[[1,1],[1]]}'],
    [400, BOARDS, '{"1":[[null]]}'],
    [400, BOARDS, mapWith({})],
    [400, MAPS, sound],
    [400, MAPS, mapWith({ pointId: 1 })],
    [400, MAPS, mapWith({ startPosX: '1' })],
    [400, MAPS, mapWith({ allTargetPointId: [0.5] })],
    [413, BOARDS, sound.padEnd(2_000_000)],
  ];
  const before = everything();
  for (const [status, ...wish] of cases) {
    expect((await ask(...wish)).status, JSON.stringify(wish).slice(0, 200)).toBe(status);
  }
  expect(everything()).toEqual(before);
});
