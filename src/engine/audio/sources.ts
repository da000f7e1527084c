import { BLOCK, pitchAt } from './curve';
import type { Random } from './random';
import type { Material, Voice } from './recipe';

/** Overtones of a struck thing: pitch as a multiple, loudness, and how long it rings beside the first. */
const OVERTONES: Readonly<Record<Material, readonly (readonly [number, number, number])[]>> = {
  wood: [
    [1, 1, 1],
    [1.72, 0.55, 0.7],
    [2.63, 0.4, 0.5],
    [3.9, 0.22, 0.32],
    [5.7, 0.1, 0.2],
  ],
  marimba: [
    [1, 1, 1],
    [3.93, 0.22, 0.35],
    [9.3, 0.06, 0.12],
  ],
  metal: [
    [1, 1, 1],
    [1.51, 0.7, 0.85],
    [2.24, 0.5, 0.7],
    [3.13, 0.4, 0.5],
    [4.35, 0.22, 0.35],
    [5.84, 0.1, 0.22],
  ],
  tin: [
    [1, 0.8, 1],
    [1.34, 1, 0.8],
    [1.87, 0.7, 0.7],
    [2.71, 0.5, 0.5],
    [3.66, 0.4, 0.4],
    [4.9, 0.2, 0.3],
  ],
  bell: [
    [0.5, 0.25, 1.2],
    [1, 1, 1],
    [1.19, 0.35, 0.8],
    [2, 0.5, 0.6],
    [2.74, 0.22, 0.45],
    [4.1, 0.1, 0.25],
  ],
  glass: [
    [1, 1, 1],
    [2.32, 0.5, 0.6],
    [4.25, 0.25, 0.35],
    [6.4, 0.08, 0.2],
  ],
  skin: [
    [1, 1, 1],
    [1.59, 0.5, 0.6],
    [2.14, 0.35, 0.45],
    [2.65, 0.2, 0.3],
    [3.5, 0.1, 0.2],
  ],
  stone: [
    [1, 0.8, 1],
    [1.83, 1, 0.8],
    [2.9, 0.7, 0.6],
    [4.3, 0.4, 0.4],
  ],
};

/** True of sources that die away by themselves. */
export function rings(wave: Voice['wave']): boolean {
  return wave === 'pluck' || wave in OVERTONES;
}

/** Fills samples with the bare source. `decay` is the time in which a ringing thing falls silent. */
export function sound(
  voice: Voice,
  scale: number,
  length: number,
  decay: number,
  rate: number,
  random: Random,
): Float32Array {
  const out = new Float32Array(length);
  const { wave, pitch = 440 } = voice;
  if (wave === 'noise') hiss(out, random);
  else if (wave === 'crackle') crackle(out, voice, rate, random);
  else if (wave === 'pluck') pluck(out, pitchAt(pitch, 0) * scale, decay, rate, random);
  else if (wave in OVERTONES) strike(out, wave as Material, pitchAt(pitch, 0) * scale, decay, rate);
  else swing(out, voice, scale, rate);
  return out;
}

/** Noise as of breath and leaves; plain noise would hiss like a radio. */
function hiss(out: Float32Array, random: Random): void {
  let soft = 0;
  for (let i = 0; i < out.length; i++) {
    soft += (random() * 2 - 1 - soft) * 0.4;
    out[i] = soft * 2;
  }
}
/** Single grains at random moments: fire, rain, crumbs. */
function crackle(out: Float32Array, voice: Voice, rate: number, random: Random): void {
  for (let start = 0; start < out.length; start += BLOCK) {
    const chance = (pitchAt(voice.pitch ?? 100, start / rate) * BLOCK) / rate;
    if (random() >= chance) continue;
    const loudness = 0.2 + 0.8 * random() ** 3;
    const at = start + Math.floor(random() * BLOCK);
    for (let i = 0; i < 12 && at + i < out.length; i++)
      out[at + i] += (random() * 2 - 1) * loudness * (1 - i / 12);
  }
}

/** A plucked string: a burst of noise that runs round and grows dull. */
function pluck(
  out: Float32Array,
  hertz: number,
  decay: number,
  rate: number,
  random: Random,
): void {
  const period = rate / hertz - 0.5;
  const line = new Float32Array(Math.ceil(period));
  let soft = 0;
  for (let i = 0; i < line.length; i++) line[i] = soft += (random() * 2 - 1 - soft) * 0.45;
  const mean = line.reduce((sum, value) => sum + value, 0) / line.length;
  const keep = 10 ** (-3 / (hertz * decay));
  const share = Math.ceil(period) - period;
  let at = 0;
  let last = 0;
  for (let i = 0; i < out.length; i++) {
    const next = at + 1 === line.length ? 0 : at + 1;
    const value = line[at] * (1 - share) + line[next] * share;
    out[i] = value - mean;
    line[at] = mean + ((value + last) * 0.5 - mean) * keep;
    last = value;
    at = next;
  }
  // By chance one burst is much louder than the next, and notes would drop out of a run.
  const heard = out.subarray(0, Math.round(rate * 0.1));
  const size = Math.sqrt(heard.reduce((sum, value) => sum + value * value, 0) / heard.length);
  for (let i = 0; i < out.length; i++) out[i] *= 0.2 / size;
}

/** A struck thing: each overtone rings and dies at its own speed. */
function strike(
  out: Float32Array,
  material: Material,
  hertz: number,
  decay: number,
  rate: number,
): void {
  for (const [ratio, gain, share] of OVERTONES[material]) {
    const turn = (2 * Math.PI * hertz * ratio) / rate;
    if (turn > 2.8) continue;
    const keep = Math.exp(-6.9 / (decay * share * rate));
    const forward = 2 * keep * Math.cos(turn);
    const back = keep * keep;
    let now = 0;
    let next = Math.sin(turn) * keep * gain * 0.5;
    const end = Math.min(out.length, Math.ceil(decay * share * rate * 1.3));
    for (let i = 0; i < end; i++) {
      out[i] += now;
      const after = forward * next - back * now;
      now = next;
      next = after;
    }
  }
}

/** The plain waves, with vibrato and a bending second tone. */
function swing(out: Float32Array, voice: Voice, scale: number, rate: number): void {
  const { wave, pitch = 440, vibrato, bend } = voice;
  let phase = 0;
  let bendPhase = 0;
  for (let start = 0; start < out.length; start += BLOCK) {
    const time = start / rate;
    let hertz = pitchAt(pitch, time) * scale;
    if (vibrato) hertz *= 2 ** ((vibrato[0] * Math.sin(2 * Math.PI * vibrato[1] * time)) / 12);
    const step = Math.min(hertz / rate, 0.45);
    const end = Math.min(start + BLOCK, out.length);
    for (let i = start; i < end; i++) {
      let at = phase;
      if (bend) {
        bendPhase += step * bend[0];
        at += bend[1] * Math.sin(2 * Math.PI * bendPhase);
        at -= Math.floor(at);
      }
      out[i] = waveAt(wave, at, step);
      phase += step;
      if (phase >= 1) phase -= 1;
    }
  }
}

function waveAt(wave: Voice['wave'], phase: number, step: number): number {
  if (wave === 'sine') return Math.sin(2 * Math.PI * phase);
  if (wave === 'triangle') return 1 - 4 * Math.abs(phase - 0.5);
  if (wave === 'saw') return 2 * phase - 1 - corner(phase, step);
  const half = phase < 0.5 ? phase + 0.5 : phase - 0.5;
  return (phase < 0.5 ? 1 : -1) + corner(phase, step) - corner(half, step);
}

/** Rounds the jump of a wave, which would whistle otherwise. */
function corner(phase: number, step: number): number {
  if (phase < step) {
    const t = phase / step;
    return t + t - t * t - 1;
  }
  if (phase > 1 - step) {
    const t = (phase - 1) / step;
    return t * t + t + t + 1;
  }
  return 0;
}
