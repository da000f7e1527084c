import { readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { expect, test } from 'vitest';
import { textWidth } from '../../src/engine/draw/textWidth';
import { faceFiles } from './font';

test.each([
  ['latin', String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))],
  ['chinese', '门，。！？“”…—×÷−°·'],
] as const)('texts are measured as the %s face draws them', (name, characters) => {
  const face = create(readFileSync(faceFiles()[name])) as Font;
  const drawn = (char: string) =>
    Math.round((face.glyphForCodePoint(char.charCodeAt(0)).advanceWidth * 1000) / face.unitsPerEm);
  const measured = (char: string) => textWidth(char, { family: '', size: 1000, bold: false });
  expect([...characters].filter((char) => drawn(char) !== measured(char))).toEqual([]);
});
