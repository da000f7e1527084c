import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { LevelArt } from './levelArt';

test('a level needs what it and the pieces it takes may show, not what the rest of the kit does', () => {
  const root = mkdtempSync(join(tmpdir(), 'art-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const level = 'src/levels/main/map001/map001.ts';
  const files = {
    [level]: `import { type Sea, Fire } from '@/level/kit';\nimport { call } from './visitor';`,
    'src/levels/main/map001/visitor.ts': `export const call = () => new Spine('guard');`,
    'src/level/kit/index.ts': `export * from './fire';\nexport * from './Sea';`,
    'src/level/kit/fire/index.ts': `export { Fire } from './Fire';`,
    // biome-ignore lint/suspicious/noTemplateCurlyInString: it is the text of a source
    'src/level/kit/fire/Fire.tsx': 'export const Fire = (n) => `2d/game/fire/flame${n}`;',
    'src/level/kit/Sea.tsx': `export const Sea = ['2d/game/sea/wave', 'skeleton/shark'];`,
    'resources/2d/map001/own.svg': '',
    'resources/2d/game/fire/flame1.svg': '',
    'resources/2d/game/sea/wave.svg': '',
    'resources/skeleton/guard.json': '',
    'resources/skeleton/shark.json': '',
  };
  for (const [file, text] of Object.entries(files)) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), text);
  }
  const art = new LevelArt(join(root, 'src'), join(root, 'resources'));
  expect(art.of('map001', [join(root, level)])).toEqual([
    '2d/game/fire/flame1',
    '2d/map001/own',
    'skeleton/guard',
  ]);
});

test("nobody borrows a level's own pictures, which would fetch the whole level", () => {
  const source = resolve(import.meta.dirname, '../../src');
  const borrowed = readdirSync(source, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
    .flatMap((file) =>
      [...readFileSync(join(source, file), 'utf8').matchAll(/^(?!\s*\/?\*).*2d\/(map\w+)\//gm)]
        .filter(([, owner]) => !dirname(file).includes(owner!))
        .map(([, owner]) => `${file} from 2d/${owner}`),
    );
  expect(borrowed, 'move them to a folder by theme below 2d/game').toEqual([]);
});
