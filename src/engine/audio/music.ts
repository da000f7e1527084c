import { answerOfRoom } from './filters';
import { noteHertz } from './notes';
import { seededRandom } from './random';
import type { Instrument, InstrumentVoice, MusicRecipe, Voice } from './recipe';
import { BEATS_PER_BAR, type Note, songBars, songNotes } from './score';
import { renderVoice } from './voice';

/** Seconds after the last bar in which a piece that isn't repeated fades out. */
export const LEAD_OUT = 3;

/** Length of one round in seconds, without the fading out. */
export function musicSeconds(recipe: MusicRecipe): number {
  return (songBars(recipe) * BEATS_PER_BAR * 60) / recipe.tempo;
}

/** Renders a piece, note by note. What rings beyond the last bar sounds on in the first, so that it closes to a ring. */
export function* renderMusic(recipe: MusicRecipe, rate: number): Generator<void, Float32Array[]> {
  const round = Math.round(musicSeconds(recipe) * rate);
  const leadOut = Math.round(LEAD_OUT * rate);
  const channels = [new Float32Array(round + leadOut), new Float32Array(round + leadOut)];
  const toRoom = new Float32Array(round);
  const rendered = new Map<string, Float32Array>();
  const loudness = 10 ** ((recipe.level ?? 0) / 20);
  for (const note of songNotes(recipe)) {
    const instrument = recipe.instruments[note.instrument];
    const key = `${note.instrument} ${note.note} ${instrument.held ? note.seconds.toFixed(3) : ''}`;
    let samples = rendered.get(key);
    if (!samples) rendered.set(key, (samples = yield* renderNote(instrument, note, rate)));
    const start = (Math.round(note.at * rate) + round) % round;
    mix(samples, channels, toRoom, start, instrument, note.loudness * loudness);
    yield;
  }
  yield* addRoom(channels, toRoom, rate);
  for (const channel of channels) {
    for (let i = 0; i < leadOut; i++)
      channel[round + i] = channel[i % round] * (1 - i / leadOut) ** 2;
  }
  return channels;
}

function* renderNote(
  instrument: Instrument,
  note: Note,
  rate: number,
): Generator<void, Float32Array> {
  let out: Float32Array = new Float32Array(0);
  for (const [i, voice] of instrument.voices.entries()) {
    const [rise, stay, decay] = voice.env ?? [0.005, 0, 1];
    const lasting = instrument.held ? Math.max(0, note.seconds - rise) : stay;
    const scale = voice.hertz ? 1 : noteHertz(note.note);
    const random = seededRandom(note.note * 8 + i);
    const layer = renderVoice(pitched(voice), [rise, lasting, decay], scale, rate, random);
    out = out.length < layer.length ? sum(layer, out) : sum(out, layer);
    yield;
  }
  return out;
}

/** Adds the shorter one to the longer. */
function sum(longer: Float32Array, shorter: Float32Array): Float32Array {
  for (let i = 0; i < shorter.length; i++) longer[i] += shorter[i];
  return longer;
}

function pitched(voice: InstrumentVoice): Voice {
  return { ...voice, pitch: voice.hertz ?? voice.pitch ?? 1 };
}

/** Adds a note to the round, which is as long as `toRoom`; what passes its end goes on at its beginning. */
function mix(
  samples: Float32Array,
  [left, right]: Float32Array[],
  toRoom: Float32Array,
  start: number,
  { gain = 1, pan = 0, room = 0.2 }: Instrument,
  loudness: number,
): void {
  const loud = gain * loudness;
  const toLeft = loud * Math.cos((Math.PI / 4) * (1 + pan));
  const toRight = loud * Math.sin((Math.PI / 4) * (1 + pan));
  let at = start;
  for (let i = 0; i < samples.length; i++) {
    const sample = samples[i];
    left[at] += sample * toLeft;
    right[at] += sample * toRight;
    toRoom[at] += sample * loud * room;
    if (++at === toRoom.length) at = 0;
  }
}

function* addRoom(
  channels: Float32Array[],
  toRoom: Float32Array,
  rate: number,
): Generator<void, void> {
  // The room first hears the end of the piece, so that the beginning continues it.
  const before = Math.min(toRoom.length, 2 * rate);
  const input = new Float32Array(before + toRoom.length);
  input.set(toRoom.subarray(toRoom.length - before));
  input.set(toRoom, before);
  for (const [side, channel] of channels.entries()) {
    const answer = yield* answerOfRoom(input, rate, side);
    for (let i = 0; i < toRoom.length; i++) channel[i] += answer[before + i];
    yield;
  }
}
