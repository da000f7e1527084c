const STEPS: Readonly<Record<string, number>> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Semitones above C0: "C4" is 48, "F#4" 54, "Bb3" 46. */
export function noteNumber(name: string): number {
  const match = /^([A-G])([#b]?)(\d)$/.exec(name);
  if (!match) throw new Error(`No such note: "${name}"`);
  return STEPS[match[1]] + shift(match[2]) + 12 * Number(match[3]);
}

/** Hertz of a note number; A4 is 440. */
export function noteHertz(note: number): number {
  return 440 * 2 ** ((note - 57) / 12);
}

export interface Chord {
  /** 0 is C, 11 is B. */
  root: number;
  /** Semitones above the root. */
  tones: readonly number[];
}

const CHORDS: Readonly<Record<string, readonly number[]>> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  '6': [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  sus4: [0, 5, 7],
  add9: [0, 2, 4, 7],
  dim: [0, 3, 6],
};

export function parseChord(name: string): Chord {
  const match = /^([A-G])([#b]?)(.*)$/.exec(name);
  const tones = match && CHORDS[match[3]];
  if (!tones) throw new Error(`No such chord: "${name}"`);
  return { root: (STEPS[match[1]] + shift(match[2]) + 12) % 12, tones };
}

function shift(sign: string): number {
  return sign === '#' ? 1 : sign === 'b' ? -1 : 0;
}
