import { beforeEach, expect, test, vi } from 'vitest';
import { findModule, setHost, TestHost } from '..';
import { type AssetFailure, AssetStore } from './AssetStore';
import { browserImages } from './browserImages';

let host: TestHost;
let assets: AssetStore;
let heard: unknown[];

beforeEach(() => {
  setHost((host = new TestHost()));
  assets = new AssetStore();
  heard = [];
});

const hear = (error: Error | null, asset: unknown) => heard.push(error ? error.message : asset);
const turn = () => new Promise((resolve) => setTimeout(resolve));

test('each thing is loaded once and told to all who asked, at once when it is there', async () => {
  let loads = 0;
  assets.register('json', (path) => (path === 'rules' ? async () => ++loads : null));
  assets.load('rules', 'json', hear);
  assets.load('rules', 'json', hear);
  expect([heard, assets.peek('rules', 'json')]).toEqual([[], null]);
  await assets.whenIdle();
  assets.load('rules', 'json', hear);
  expect(heard).toEqual([1, 1, 1]);
  assets.release('rules', 'json');
  assets.load('rules', 'json', hear);
  await assets.whenIdle();
  expect(heard).toEqual([1, 1, 1, 2]);
});

test('a missing or broken file is reported once and not asked for again', async () => {
  let tries = 0;
  assets.register('json', (path) => {
    if (path !== 'broken') return null;
    return async () => {
      tries++;
      throw new SyntaxError('unexpected end');
    };
  });
  const progress: number[] = [];
  const list = ['broken', 'missing'].map((path) => ({ path, kind: 'json' as const }));
  assets.loadAll(
    list,
    (done) => progress.push(done),
    (error) => hear(error, 'all there'),
  );
  await turn();
  host.clock.advance(60);
  await turn();
  expect(heard).toEqual(['Could not load json "missing": no such file']);
  expect([progress, tries]).toEqual([[1, 2], 1]);
  assets.loadAll([], null, (error) => hear(error, 'nothing to do'));
  expect(heard[1]).toBe('nothing to do');
});

test('whoever hears of a failure first may try again, and those who wait hear only the end', async () => {
  const fault = new DOMException('no way through', 'NetworkError');
  const answers = [Promise.reject(fault), Promise.resolve('here')];
  assets.register('json', () => () => answers.shift()!);
  const failures: AssetFailure[] = [];
  assets.onFailure = (failure) => failures.push(failure) > 0;
  assets.load('far', 'json', hear);
  await turn();
  expect([heard, failures[0].error.cause]).toEqual([[], fault]);
  failures[0].retry();
  await assets.whenIdle();
  expect([heard, failures.length]).toEqual([['here'], 1]);
});

test('pictures from the web come one at a time, and one that never comes is asked for again after the others', async () => {
  const asked: { src: string; onload?: () => void }[] = [];
  class Image {
    src = '';
    constructor() {
      asked.push(this);
    }
  }
  vi.stubGlobal('Image', Image);
  assets.register('image', browserImages);
  for (const url of ['https://a/1', 'https://a/2', 'https://a/3']) assets.load(url, 'image', hear);
  await turn();
  asked[0].onload!();
  await turn();
  expect(asked.map(({ src }) => src)).toEqual(['https://a/1', 'https://a/2']);
  host.clock.advance(20);
  await turn();
  expect(asked.map(({ src }) => src)).toEqual(['https://a/1', 'https://a/2', 'https://a/3']);
  asked[2].onload!();
  host.clock.advance(1);
  await turn();
  expect(asked[3].src).toBe('https://a/2');
  vi.unstubAllGlobals();
});

test('modules are found by the last part of a path, and give what bears their name', async () => {
  assets.register(
    'code',
    findModule({
      './levels/map008.ts': async () => ({ map008: 'the class', other: 1 }),
      './levels/hub.prefab.tsx': async () => ({ default: 'the tree' }),
      './levels/empty.ts': async () => ({}),
    }),
  );
  for (const path of ['map008', 'view/scene/hub', 'empty', 'map009'])
    assets.load(path, 'code', hear);
  await assets.whenIdle();
  expect(heard).toContain('the class');
  expect(heard).toContain('the tree');
  expect(heard).toContain('Could not load code "map009": no such file');
  expect(heard).toHaveLength(4);
  const twins = { './a/map1.ts': async () => 1, './b/map1.ts': async () => 2 };
  expect(() => findModule(twins)).toThrow('map1');
});
