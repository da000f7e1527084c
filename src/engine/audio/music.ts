import { answerOfRoom } from './filters';
import { level } from './loudness';
import { noteHertz } from './notes';
import { seededRandom } from './random';
import type { Instrument, InstrumentVoice, MusicRecipe, Voice } from './recipe';
import { type Note, songBars, songNotes } from './score';
import { renderVoice } from './voice';

/** Decibels of music with level 0: well below the effects. */
const MUSIC_LOUDNESS = -25;
/** Seconds after the last bar in which a piece that isn't repeated fades out. */
export const LEAD_OUT = 3;

/** Length of one round in seconds, without the fading out. */
export function musicSeconds(recipe: MusicRecipe): number {
  return (songBars(recipe) * (recipe.beatsPerBar ?? 4) * 60) / recipe.tempo;
}

/** Renders a piece, note by note. What rings beyond the last bar sounds on in the first, so that it closes to a ring. */
export function* renderMusic(recipe: MusicRecipe, rate: number): Generator<void, Float32Array[]> {
  const length = Math.round(musicSeconds(recipe) * rate);
  const dry = [new Float32Array(length), new Float32Array(length)];
  const wet = new Float32Array(length);
  const rendered = new Map<string, Float32Array>();
  for (const note of songNotes(recipe)) {
    const instrument = recipe.instruments[note.instrument];
    const key = `${note.instrument} ${note.note} ${instrument.held ? note.seconds.toFixed(3) : ''}`;
    let samples = rendered.get(key);
    if (!samples) rendered.set(key, (samples = renderNote(instrument, note, rate)));
    mix(samples, dry, wet, instrument, note, rate);
    yield;
  }
  yield* addRoom(dry, wet, rate);
  level(dry, MUSIC_LOUDNESS + (recipe.level ?? 0), rate);
  yield;
  return dry.map((channel) => withLeadOut(channel, rate));
}

function renderNote(instrument: Instrument, note: Note, rate: number): Float32Array {
  const layers = instrument.voices.map((voice, i) => {
    const [rise, stay, decay] = voice.env ?? [0.005, 0, 1];
    const lasting = instrument.held ? Math.max(0, note.seconds - rise) : stay;
    const scale = voice.hertz ? 1 : noteHertz(note.note);
    return renderVoice(
      pitched(voice),
      [rise, lasting, decay],
      scale,
      rate,
      seededRandom(note.note * 8 + i),
    );
  });
  const out = new Float32Array(
    Math.max(...layers.map((layer, i) => layer.length + startOf(instrument.voices[i], rate))),
  );
  layers.forEach((layer, i) => {
    const start = startOf(instrument.voices[i], rate);
    for (let j = 0; j < layer.length; j++) out[start + j] += layer[j];
  });
  return out;
}

function pitched(voice: InstrumentVoice): Voice {
  return { ...voice, pitch: voice.hertz ?? voice.pitch ?? 1 };
}

function startOf(voice: InstrumentVoice, rate: number): number {
  return Math.round((voice.at ?? 0) * rate);
}

function mix(
  samples: Float32Array,
  [left, right]: Float32Array[],
  wet: Float32Array,
  instrument: Instrument,
  note: Note,
  rate: number,
): void {
  const { gain = 1, pan = 0, room = 0.2 } = instrument;
  const loud = gain * note.loudness;
  const toLeft = loud * Math.cos((Math.PI / 4) * (1 + pan));
  const toRight = loud * Math.sin((Math.PI / 4) * (1 + pan));
  const toRoom = loud * room;
  const length = left.length;
  let at = (Math.round(note.at * rate) + length) % length;
  for (let i = 0; i < samples.length; i++) {
    const sample = samples[i];
    left[at] += sample * toLeft;
    right[at] += sample * toRight;
    wet[at] += sample * toRoom;
    if (++at === length) at = 0;
  }
}

function* addRoom(dry: Float32Array[], wet: Float32Array, rate: number): Generator<void, void> {
  // The room first hears the end of the piece, so that the beginning continues it.
  const before = Math.min(wet.length, 2 * rate);
  const input = new Float32Array(before + wet.length);
  input.set(wet.subarray(wet.length - before));
  input.set(wet, before);
  for (const [side, channel] of dry.entries()) {
    const answer = yield* answerOfRoom(input, rate, side);
    for (let i = 0; i < channel.length; i++) channel[i] += answer[before + i];
    yield;
  }
}

function withLeadOut(round: Float32Array, rate: number): Float32Array {
  const extra = Math.round(LEAD_OUT * rate);
  const out = new Float32Array(round.length + extra);
  out.set(round);
  for (let i = 0; i < extra; i++)
    out[round.length + i] = round[i % round.length] * (1 - i / extra) ** 2;
  return out;
}
