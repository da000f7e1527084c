import { noteNumber, parseChord } from './notes';
import { seededRandom } from './random';
import type { Instrument, MusicRecipe, Section } from './recipe';

export interface Note {
  instrument: string;
  /** Seconds from the piece's start. */
  at: number;
  seconds: number;
  /** Semitones above C0. */
  note: number;
  loudness: number;
}

export const BEATS_PER_BAR = 4;
/** Seconds by which players stray from the beat, to either side. */
const STRAY = 0.006;
const ACCENT = 1.35;
const SOFT = 0.6;

export function songBars(recipe: MusicRecipe): number {
  return recipe.song.reduce((sum, name) => sum + bars(sectionOf(recipe, name).chords).length, 0);
}

/** All notes of the piece, in the order of its sections and instruments. */
export function songNotes(recipe: MusicRecipe): Note[] {
  const { tempo, swing = 0.5 } = recipe;
  const random = seededRandom(7);
  const notes: Note[] = [];
  let bar = 0;
  for (const name of recipe.song) {
    const section = sectionOf(recipe, name);
    const chords = bars(section.chords);
    for (const [instrument, text] of Object.entries(section.parts)) {
      for (const step of steps(recipe.patterns?.[text] ?? text, chords.length)) {
        const from = swung((bar + step.at) * BEATS_PER_BAR, swing);
        const to = swung((bar + step.end) * BEATS_PER_BAR, swing);
        const chord = chordAt(chords, step.at);
        pitches(step.token, recipe.instruments[instrument], chord).forEach((note, string) => {
          notes.push({
            instrument,
            note,
            at:
              (from * 60) / tempo +
              string * (recipe.instruments[instrument].strum ?? 0) +
              (random() - 0.5) * 2 * STRAY,
            seconds: ((to - from) * 60) / tempo,
            loudness: loudnessOf(step.token) * (0.9 + 0.2 * random()),
          });
        });
      }
    }
    bar += chords.length;
  }
  return notes;
}

function sectionOf(recipe: MusicRecipe, name: string): Section {
  const section = recipe.sections[name];
  if (!section) throw new Error(`No such section: "${name}"`);
  return section;
}

function bars(text: string): string[][] {
  return text.split('|').map((bar) => bar.trim().split(/\s+/));
}

interface Step {
  token: string;
  /** Bars from the section's start. */
  at: number;
  end: number;
}

/** The sounding steps of a part; a pattern shorter than the section begins anew. */
function steps(text: string, length: number): Step[] {
  const pattern = bars(text);
  const out: Step[] = [];
  for (let bar = 0; bar < length; bar++) {
    const tokens = pattern[bar % pattern.length];
    tokens.forEach((token, i) => {
      const at = bar + i / tokens.length;
      const end = bar + (i + 1) / tokens.length;
      const before = out.at(-1);
      if (token === '-' && before) before.end = end;
      else if (token !== '.' && token !== '-') out.push({ token, at, end });
    });
  }
  return out;
}

function chordAt(chords: string[][], at: number): string {
  const bar = chords[Math.floor(at + 1e-6)];
  return bar[Math.floor((at % 1) * bar.length + 1e-6)];
}

/**
 * What a step plays: notes ("C5+E5"), chord tones counted up from the instrument's lowest note
 * ("1+2+3"), the chord's root or fifth ("r", "f"), or just a stroke ("x").
 */
function pitches(token: string, instrument: Instrument, chordName: string): number[] {
  const lowest = noteNumber(instrument.from ?? 'C4');
  const { root, tones } = parseChord(chordName);
  const above = (semitone: number) => lowest + ((((root + semitone - lowest) % 12) + 12) % 12);
  const ladder = tones.map(above).sort((a, b) => a - b);
  return token
    .replace(/[!?]/g, '')
    .split('+')
    .map((name) => {
      if (name === 'x') return lowest;
      if (name === 'r') return above(0);
      if (name === 'f') return above(tones.includes(6) ? 6 : 7);
      if (/^\d+$/.test(name)) return rung(ladder, Number(name) - 1);
      return noteNumber(name);
    });
}

function rung(ladder: number[], index: number): number {
  return ladder[index % ladder.length] + 12 * Math.floor(index / ladder.length);
}

function loudnessOf(token: string): number {
  return token.includes('!') ? ACCENT : token.includes('?') ? SOFT : 1;
}

/** Moves the second half of each beat. */
function swung(beat: number, swing: number): number {
  const whole = Math.floor(beat + 1e-6);
  const share = beat - whole;
  return whole + (share < 0.5 ? share * 2 * swing : swing + (share - 0.5) * 2 * (1 - swing));
}
