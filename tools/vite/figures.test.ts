import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { loadSkeletonData, readParts } from '../../src/engine/skeleton';

const folder = new URL('../../resources/skeleton/', import.meta.url);
const files = readdirSync(folder);
const figures = files
  .filter((file) => file.endsWith('.json'))
  .map((file) => file.replace('.json', ''));
const drawings = import.meta.glob<string>('/resources/skeleton/*.svg', {
  query: '?raw',
  import: 'default',
  eager: true,
});

test.each(figures)(
  '%s is whole: its files are sound and all it can show is drawn',
  async (name) => {
    const data = await loadSkeletonData(name, async (file) =>
      JSON.parse(readFileSync(new URL(`${file}.json`, folder), 'utf8')),
    );
    const drawn = new Set(
      data.sources.flatMap((source) => [
        ...readParts(source, drawings[`/resources/skeleton/${source}.svg`] ?? '').keys(),
      ]),
    );
    const shown = [
      ...data.slots.map((slot) => slot.attachment),
      ...data.animationNames.flatMap((animation) =>
        data.findAnimation(animation)!.shown.flatMap(({ names }) => names),
      ),
    ].filter((picture) => picture !== null);
    const parts = data.skinNames.flatMap((skin) =>
      shown.map((picture) => data.picture(skin, picture).part),
    );
    expect([...new Set(parts)].filter((part) => !drawn.has(part))).toEqual([]);
  },
);

test('drawings reach the game with their emoji in place', () => {
  expect(drawings['/resources/skeleton/mifeng.svg']).toMatch(/viewBox="0 0 32 32"/);
});
