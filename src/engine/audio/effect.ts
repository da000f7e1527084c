import { answerOfRoom } from './filters';
import { level } from './loudness';
import { type Random, seededRandom } from './random';
import type { EffectRecipe, Voice } from './recipe';
import { lastStroke, strokesOf } from './strokes';
import { type Envelope, renderVoice, voiceSeconds } from './voice';

/** Decibels of an effect with level 0. */
const EFFECT_LOUDNESS = -20;
/** Seconds for which a room answers. */
const ROOM_SECONDS = 0.6;
/** Seconds over which a lasting voice of a looping sound runs into its own beginning. */
const SEAM = 0.25;

/** Length of one play in seconds, known without rendering. */
export function effectSeconds({ loop, voices, room }: EffectRecipe): number {
  if (loop) return loop;
  const ends = voices.map((voice) => lastStroke(voice) + voiceSeconds(voice.env ?? [0, 0, 0]));
  return Math.max(...ends) + (room ? ROOM_SECONDS : 0);
}

/** Renders a short sound, stroke by stroke, at the loudness that all effects share. */
export function* renderEffect(recipe: EffectRecipe, rate: number): Generator<void, Float32Array> {
  const out = new Float32Array(Math.round(effectSeconds(recipe) * rate));
  for (const [i, voice] of recipe.voices.entries()) {
    const random = seededRandom(i + 1);
    if (voice.env) yield* addStrokes(out, voice, voice.env, rate, random);
    else addLasting(out, voice, rate, random);
    yield;
  }
  if (recipe.room) yield* addRoom(out, recipe, recipe.room, rate);
  level([out], EFFECT_LOUDNESS + (recipe.level ?? 0), rate);
  return out;
}

function* addStrokes(
  out: Float32Array,
  voice: Voice,
  env: Envelope,
  rate: number,
  random: Random,
): Generator<void, void> {
  const tuned = voice.notes ? { pitch: 1, ...voice } : voice;
  for (const { at, scale, gain } of strokesOf(voice, random)) {
    const samples = renderVoice(tuned, env, scale, rate, random);
    // What passes the end goes on at the beginning; only looping sounds are that short.
    let to = Math.round(at * rate) % out.length;
    for (let i = 0; i < samples.length; i++) {
      out[to] += samples[i] * gain;
      if (++to === out.length) to = 0;
    }
    yield;
  }
}

/** A voice that never pauses: what runs over the end fades into the beginning. */
function addLasting(out: Float32Array, voice: Voice, rate: number, random: Random): void {
  const seam = Math.round(SEAM * rate);
  const samples = renderVoice(voice, [0, (out.length + seam) / rate, 0], 1, rate, random);
  for (let i = 0; i < seam; i++) {
    const turn = (Math.PI / 2) * (i / seam);
    samples[i] = samples[i] * Math.sin(turn) + samples[out.length + i] * Math.cos(turn);
  }
  for (let i = 0; i < out.length; i++) out[i] += samples[i];
}

function* addRoom(
  out: Float32Array,
  { loop }: EffectRecipe,
  share: number,
  rate: number,
): Generator<void, void> {
  // A looping sound runs through the room twice, so that its start hears its own end.
  const before = loop ? out.length : 0;
  const input = new Float32Array(before + out.length);
  if (loop) input.set(out);
  input.set(out, before);
  const answer = yield* answerOfRoom(input, rate);
  for (let i = 0; i < out.length; i++) out[i] += answer[before + i] * share;
}
