import { answerOfRoom } from './filters';
import { level } from './loudness';
import { noteHertz, noteNumber } from './notes';
import { type Random, seededRandom } from './random';
import type { EffectRecipe, Voice } from './recipe';
import { renderVoice, voiceSeconds } from './voice';

/** Decibels of an effect with level 0. */
const EFFECT_LOUDNESS = -20;
/** Seconds for which a room answers. */
const ROOM_SECONDS = 0.6;
/** Seconds over which a lasting voice of a looping sound runs into its own beginning. */
const SEAM = 0.25;

interface Stroke {
  at: number;
  scale: number;
  gain: number;
}

/** Length of one play in seconds, known without rendering. */
export function effectSeconds(recipe: EffectRecipe): number {
  if (recipe.loop) return recipe.loop;
  const dry = Math.max(...recipe.voices.map((voice) => endOf(voice)));
  return dry + (recipe.room ? ROOM_SECONDS : 0) + echoSeconds(recipe);
}

/** Renders a short sound at the loudness that all effects share. */
export function renderEffect(recipe: EffectRecipe, rate: number): Float32Array {
  const out = new Float32Array(Math.round(effectSeconds(recipe) * rate));
  recipe.voices.forEach((voice, i) => {
    const random = seededRandom(i + 1);
    if (voice.env)
      for (const stroke of strokes(voice, random)) play(out, recipe, voice, stroke, rate, random);
    else last(out, voice, rate, random);
  });
  if (recipe.echo) echo(out, recipe.echo, rate, Boolean(recipe.loop));
  if (recipe.room) answer(out, recipe.room, rate, Boolean(recipe.loop));
  level([out], EFFECT_LOUDNESS + (recipe.level ?? 0), rate);
  return out;
}

/** Every time the voice sounds: its notes or repeats, or just once. */
function strokes(voice: Voice, random: Random): Stroke[] {
  const { at = 0, notes, step = 0.12, repeat } = voice;
  if (notes) {
    return notes
      .split(/\s+/)
      .flatMap((chord, i) =>
        chord === '.'
          ? []
          : chord
              .split('+')
              .map((note) => ({ at: at + i * step, scale: noteHertz(noteNumber(note)), gain: 1 })),
      );
  }
  if (!repeat) return [{ at, scale: 1, gain: 1 }];
  const { loose = 0, spread = 0, rise = 0, fade = 1 } = repeat;
  return gaps(voice).map((gap, i) => ({
    at: Math.max(0, at + gap + (random() - 0.5) * loose * repeat.every),
    scale: 2 ** ((rise * i + (random() * 2 - 1) * spread) / 12),
    gain: fade ** i * (1 - loose * 0.6 * random()),
  }));
}

/** Seconds from the first stroke to each. */
function gaps({ repeat }: Voice): number[] {
  if (!repeat) return [0];
  let at = 0;
  let gap = repeat.every;
  return Array.from({ length: repeat.times }, (_, i) => {
    if (i > 0) {
      at += gap;
      gap *= repeat.pace ?? 1;
    }
    return at;
  });
}

function endOf(voice: Voice): number {
  const { at = 0, env = [0, 0, 0], notes, step = 0.12, repeat } = voice;
  const lastStroke = notes ? (notes.split(/\s+/).length - 1) * step : (gaps(voice).at(-1) ?? 0);
  return at + lastStroke + ((repeat?.loose ?? 0) * (repeat?.every ?? 0)) / 2 + voiceSeconds(env);
}

function play(
  out: Float32Array,
  recipe: EffectRecipe,
  voice: Voice,
  stroke: Stroke,
  rate: number,
  random: Random,
): void {
  const sung = voice.notes ? { ...voice, pitch: voice.pitch ?? 1 } : voice;
  const samples = renderVoice(sung, voice.env!, stroke.scale, rate, random);
  const start = Math.round(stroke.at * rate);
  if (recipe.loop) {
    for (let i = 0; i < samples.length; i++)
      out[(start + i) % out.length] += samples[i] * stroke.gain;
    return;
  }
  const end = Math.min(samples.length, out.length - start);
  for (let i = 0; i < end; i++) out[start + i] += samples[i] * stroke.gain;
}

/** A voice that never pauses: what runs over the end fades into the beginning. */
function last(out: Float32Array, voice: Voice, rate: number, random: Random): void {
  const seam = Math.round(SEAM * rate);
  const samples = renderVoice(voice, [0, (out.length + seam) / rate, 0], 1, rate, random);
  for (let i = 0; i < out.length; i++) {
    if (i >= seam) out[i] += samples[i];
    else {
      const turn = (Math.PI / 2) * (i / seam);
      out[i] += samples[i] * Math.sin(turn) + samples[out.length + i] * Math.cos(turn);
    }
  }
}

function echoSeconds({ echo }: EffectRecipe): number {
  return echo ? (echo[0] * Math.log(0.03)) / Math.log(echo[1]) : 0;
}

function echo(
  out: Float32Array,
  [every, fade]: readonly [number, number],
  rate: number,
  round: boolean,
): void {
  const gap = Math.round(every * rate);
  const rounds = round ? 3 : 1;
  const dry = round ? out.slice() : out;
  for (let turn = 0; turn < rounds; turn++) {
    for (let i = 0; i < out.length; i++) {
      if (i < gap && !round) continue;
      out[i] = dry[i] + out[(i - gap + out.length) % out.length] * fade;
    }
  }
}

function answer(out: Float32Array, share: number, rate: number, round: boolean): void {
  // A looping sound runs through the room twice, so that its start hears its own end.
  const input = round ? joined(out, out) : out;
  const steps = answerOfRoom(input, rate);
  let step = steps.next();
  while (!step.done) step = steps.next();
  const wet = round ? step.value.subarray(out.length) : step.value;
  for (let i = 0; i < out.length; i++) out[i] += wet[i] * share;
}

function joined(a: Float32Array, b: Float32Array): Float32Array {
  const out = new Float32Array(a.length + b.length);
  out.set(a);
  out.set(b, a.length);
  return out;
}
