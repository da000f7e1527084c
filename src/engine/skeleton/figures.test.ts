/*
 * Checks the skeleton resources on disk against each other. Each JSON file becomes one test, which
 * loads the figure with its sources, gathers the part names from their SVG files and expects no
 * picture to ask for an undrawn part.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { loadSkeletonData, readParts } from '.';

/**
 * The slash at the end matters: without it, names resolved against this URL would replace the
 * folder's own name.
 */
const folder = new URL('../../../resources/skeleton/', import.meta.url);
const read = (file: string) => readFileSync(new URL(file, folder), 'utf8');
const files = readdirSync(folder);
const figures = files
  .filter((file) => file.endsWith('.json'))
  .map((file) => file.replace('.json', ''));

test.each(figures)(
  '%s is whole: its files are sound and every part it can show is drawn',
  async (name) => {
    const data = await loadSkeletonData(name, async (file) => JSON.parse(read(`${file}.json`)));
    // A source without an SVG is passed over, so a figure can rely on drawings of another source.
    const drawn = new Set(
      data.sources
        .filter((source) => files.includes(`${source}.svg`))
        .flatMap((source) => [...readParts(`${source}.svg`, read(`${source}.svg`)).keys()]),
    );
    const shown = [
      ...data.slots.map((slot) => slot.attachment),
      ...[...data.animations.values()].flatMap(({ shown }) => shown.flatMap(({ names }) => names)),
    ].filter((picture) => picture !== null);
    const parts = data.skinNames.flatMap((skin) =>
      shown.map((picture) => data.picture(skin, picture).part),
    );
    expect([...new Set(parts)].filter((part) => !drawn.has(part))).toEqual([]);
  },
);
