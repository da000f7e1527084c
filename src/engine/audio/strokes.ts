import { noteHertz, noteNumber } from './notes';
import type { Random } from './random';
import type { Voice } from './recipe';

/** One time that a voice sounds. */
export interface Stroke {
  at: number;
  /** Pitch as a multiple of what the voice names. */
  scale: number;
  gain: number;
}

/** Every time the voice sounds: its notes, its repeats, or just once. */
export function strokesOf(voice: Voice, random: Random): Stroke[] {
  if (voice.notes) return notesOf(voice);
  const { at = 0, repeat } = voice;
  if (!repeat) return [{ at, scale: 1, gain: 1 }];
  const { loose = 0, spread = 0, rise = 0, fade = 1 } = repeat;
  return startsOf(voice).map((start, i) => ({
    at: Math.max(0, at + start + (random() - 0.5) * loose * repeat.every),
    scale: 2 ** ((rise * i + (random() * 2 - 1) * spread) / 12),
    gain: fade ** i * (1 - loose * 0.6 * random()),
  }));
}

/** The latest moment at which the voice may begin to sound. */
export function lastStroke(voice: Voice): number {
  const { at = 0, repeat } = voice;
  if (voice.notes) return Math.max(...notesOf(voice).map((stroke) => stroke.at));
  if (!repeat) return at;
  return at + startsOf(voice).at(-1)! + ((repeat.loose ?? 0) * repeat.every) / 2;
}

function notesOf({ at = 0, notes = '', step = 0.12 }: Voice): Stroke[] {
  return notes.split(' ').flatMap((chord, i) => {
    if (chord === '.') return [];
    return chord
      .split('+')
      .map((note) => ({ at: at + i * step, scale: noteHertz(noteNumber(note)), gain: 1 }));
  });
}

/** Seconds from the first repeat to each. */
function startsOf({ repeat }: Voice): number[] {
  const { times, every, pace = 1 } = repeat!;
  const starts = [0];
  for (let gap = every; starts.length < times; gap *= pace) starts.push(starts.at(-1)! + gap);
  return starts;
}
