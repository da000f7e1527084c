/** Each with its movement, its note, its sound, and how he holds it. */
export const INSTRUMENTS = [
  {
    name: 'Erhu',
    text: '二胡',
    plays: 'erhu',
    note: 'mi',
    sound: 291,
    held: { x: 32, y: 46, angle: -15 },
  },
  {
    name: 'Guitar',
    text: '吉他',
    plays: 'jita',
    note: 'do',
    sound: 294,
    held: { x: 35, y: 38, angle: -40 },
  },
  {
    name: 'Qin',
    text: '竖琴',
    plays: 'shuqin',
    note: 're',
    sound: 297,
    held: { x: 31, y: 28, angle: -25 },
  },
] as const;

export type Instrument = (typeof INSTRUMENTS)[number];
