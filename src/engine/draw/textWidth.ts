/** Advance of the characters from blank to tilde in thousandths of the font size, as the game's font has them. */
const ASCII = [
  248, 237, 356, 763, 459, 809, 707, 185, 371, 371, 486, 521, 225, 418, 214, 508, 580, 388, 587,
  580, 547, 509, 531, 543, 553, 531, 230, 216, 537, 459, 537, 486, 834, 706, 629, 655, 680, 617,
  625, 712, 675, 224, 540, 593, 562, 820, 695, 728, 599, 801, 618, 550, 656, 701, 726, 959, 693,
  638, 583, 336, 510, 336, 503, 797, 372, 569, 573, 507, 575, 539, 392, 559, 545, 233, 238, 497,
  291, 814, 560, 559, 563, 560, 415, 459, 394, 551, 551, 755, 509, 543, 536, 368, 210, 368, 554,
];

/** Signs that are as narrow as letters. */
const NARROW: Readonly<Record<string, number>> = {
  '×': 535,
  '÷': 620,
  '−': 620,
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
export function textWidth(text: string, size: number): number {
  let width = 0;
  for (const char of text) width += ASCII[char.charCodeAt(0) - 32] ?? NARROW[char] ?? SQUARE;
  return (width * size) / 1000;
}
