import type { FontSpec } from '../host';

/** Advance of the characters from blank to tilde in thousandths of the font size, as the game's font has them. */
const ASCII = [
  250, 225, 231, 631, 555, 628, 680, 121, 349, 349, 413, 620, 228, 653, 223, 316, 666, 364, 625,
  659, 718, 690, 694, 506, 706, 580, 223, 232, 460, 630, 468, 457, 748, 793, 726, 774, 769, 713,
  663, 769, 759, 239, 475, 629, 604, 854, 765, 724, 759, 758, 761, 753, 636, 721, 638, 766, 739,
  599, 753, 262, 316, 262, 455, 489, 224, 680, 541, 524, 608, 574, 476, 539, 568, 236, 251, 563,
  249, 709, 563, 580, 561, 559, 405, 530, 601, 588, 554, 731, 631, 500, 548, 331, 239, 251, 666,
];

/** Signs that are as narrow as letters. */
const NARROW: Readonly<Record<string, number>> = {
  '×': 535,
  '°': 298,
  '—': 723,
  '…': 853,
  '∞': 713,
};

/** Chinese characters and their punctuation all have the same. */
const SQUARE = 920;

/**
 * Width of one line of text in the game's font. It is known without the font, so a text stands where it
 * belongs before the font has arrived, and just so where there is no screen at all.
 */
export function textWidth(text: string, { size }: FontSpec): number {
  let width = 0;
  for (const char of text) width += ASCII[char.charCodeAt(0) - 32] ?? NARROW[char] ?? SQUARE;
  return (width * size) / 1000;
}
