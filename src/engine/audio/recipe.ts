/** A value that may move: one number, or "time, value, time, value, …" in seconds from the voice's start. */
export type Curve = number | readonly number[];

/** What a struck thing is made of; it decides which overtones ring, and how long. */
export type Material = 'wood' | 'marimba' | 'metal' | 'tin' | 'bell' | 'glass' | 'skin' | 'stone';

export type Wave =
  'sine' | 'triangle' | 'square' | 'saw' | 'noise' | 'crackle' | 'pluck' | Material;

/** One layer of a sound: a source, shaped by filters and an envelope. */
export interface Voice {
  wave: Wave;
  /** Hertz. Of a crackle: grains a second. */
  pitch?: Curve;
  /** Seconds of rise, stay and decay. Without it the voice of a looping sound never pauses. */
  env?: readonly [rise: number, stay: number, decay: number];
  /** Loudness beside the other voices; 1 when left out. */
  gain?: Curve;
  /** Seconds after the sound's start. */
  at?: number;
  /** Notes in place of `pitch`, one every `step` seconds: "C5 E5 . G5+C6", a dot is a rest. */
  notes?: string;
  step?: number;
  repeat?: Repeat;
  /** Semitones up and down, and how often a second. */
  vibrato?: readonly [depth: number, rate: number];
  /** Share of the loudness that comes and goes (0 to 1), and how often a second. */
  tremolo?: readonly [depth: number, rate: number];
  /** A second tone that bends the first: its pitch as a multiple, and how strongly it bends. */
  bend?: readonly [ratio: number, depth: number];
  /** Filters, in hertz: what lies above `low`, below `high` or away from `band` is taken out. */
  low?: Curve;
  high?: Curve;
  band?: Curve;
  /** How narrowly the filters work; 0.7 is plain, 10 whistles. */
  focus?: number;
  /** Sung vowels, one after the other: "uao" opens the mouth and closes it again. */
  vowel?: string;
  /** Head that sings: 1 a grown man's, 1.3 a child's or a small animal's. */
  head?: number;
}

export interface Repeat {
  times: number;
  /** Seconds from one to the next. */
  every: number;
  /** Gap to the next as a multiple of the last one: below 1 it hurries, above 1 it tires. */
  pace?: number;
  /** 0 is a machine, 1 a crowd: time and loudness stray. */
  loose?: number;
  /** Semitones by which the pitch strays. */
  spread?: number;
  /** Semitones up from each to the next. */
  rise?: number;
  /** Loudness of each as a multiple of the one before. */
  fade?: number;
}

/** A short sound. */
export interface EffectRecipe {
  voices: readonly Voice[];
  /** Decibels above (+) or below (−) the loudness that all effects share. */
  level?: number;
  /** Length of one round in seconds, for a sound that goes on until it is stopped. */
  loop?: number;
  /** How much of the room answers: 0 to 1. */
  room?: number;
}

/** An instrument: what one note is made of. Its voices take their pitch from the note. */
export interface Instrument {
  voices: readonly InstrumentVoice[];
  gain?: number;
  /** −1 is left, 1 is right. */
  pan?: number;
  room?: number;
  /** Chord tones are counted upwards from here. */
  from?: string;
  /** Seconds from one string of a chord to the next. */
  strum?: number;
  /** The note lasts as long as it is written, not as long as it rings. */
  held?: boolean;
}

/** `pitch` is a multiple of the note's pitch here; a drum names `hertz` instead. */
export type InstrumentVoice = Omit<Voice, 'at' | 'notes' | 'step' | 'repeat'> & { hertz?: Curve };

/** One stretch of a piece: its chords, and what each instrument plays. */
export interface Section {
  chords: string;
  /** Instrument to a pattern's name or to the notes themselves. */
  parts: Readonly<Record<string, string>>;
}

/** A piece of music that begins anew without a seam. */
export interface MusicRecipe {
  /** Beats a minute. */
  tempo: number;
  /** Where the second half of a beat falls: 0.5 is straight, 0.66 swings. */
  swing?: number;
  /** Decibels, to bring the piece to the loudness of the others. */
  level?: number;
  instruments: Readonly<Record<string, Instrument>>;
  patterns?: Readonly<Record<string, string>>;
  sections: Readonly<Record<string, Section>>;
  /** The sections in the order in which they are played. */
  song: readonly string[];
}

export type Recipe = EffectRecipe | MusicRecipe;

export function isMusic(recipe: Recipe): recipe is MusicRecipe {
  return 'song' in recipe;
}
