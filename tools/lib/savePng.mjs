import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { Resvg } from '@resvg/resvg-js';

/** Draws an SVG text into a PNG file. It needs no browser, so it is cheap enough to do after every stroke. */
export function savePng(svg, file) {
  mkdirSync(dirname(file), { recursive: true });
  const font = { sansSerifFamily: 'DejaVu Sans' };
  writeFileSync(file, new Resvg(svg, { font }).render().asPng());
}
