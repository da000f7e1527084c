import { readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { expect, test } from 'vitest';
import { textWidth } from '../../src/engine/draw/textWidth';
import { faceFiles, findRare } from './font';

test.each([
  ['latin', String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))],
  ['chinese', '门，。！？“”…—×÷−°·'],
] as const)('texts are measured as the %s face draws them', (name, characters) => {
  const face = create(readFileSync(faceFiles()[name])) as Font;
  const drawn = (char: string) =>
    Math.round((face.glyphForCodePoint(char.charCodeAt(0)).advanceWidth * 1000) / face.unitsPerEm);
  const measured = (char: string) => textWidth(char, 1000);
  expect([...characters].filter((char) => drawn(char) !== measured(char))).toEqual([]);
});

test('a rare character comes from the slice that has it; what the face never had is told', async () => {
  const { rare, lacking } = await findRare(['搋', '∞', '𠀀']);
  const face = create(Buffer.from(rare.搋.split(',')[1], 'base64')) as Font;
  expect(face.hasGlyphForCodePoint('搋'.charCodeAt(0))).toBe(true);
  expect(lacking).toEqual(['∞', '𠀀']);
});
