import { BLOCK, valueAt } from './curve';
import { filter, sing } from './filters';
import type { Random } from './random';
import type { Voice } from './recipe';
import { rings, sound } from './sources';

export type Envelope = readonly [rise: number, stay: number, decay: number];

/** Seconds for which the voice sounds once. */
export function voiceSeconds([rise, stay, decay]: Envelope): number {
  return rise + stay + decay;
}

/** Renders the voice once, `scale` times as high as it is written. */
export function renderVoice(
  voice: Voice,
  env: Envelope,
  scale: number,
  rate: number,
  random: Random,
): Float32Array {
  const length = Math.max(1, Math.round(voiceSeconds(env) * rate));
  let samples = sound(voice, scale, length, env[1] + env[2], rate, random);
  const focus = voice.focus ?? 0.7;
  if (voice.low) filter(samples, 'low', voice.low, focus, rate);
  if (voice.high) filter(samples, 'high', voice.high, focus, rate);
  if (voice.band) filter(samples, 'band', voice.band, focus, rate);
  if (voice.vowel) samples = sing(samples, voice.vowel, voice.head ?? 1, rate);
  shape(samples, voice, env, rate);
  return samples;
}

function shape(samples: Float32Array, voice: Voice, env: Envelope, rate: number): void {
  const { gain = 1, tremolo } = voice;
  const ringing = rings(voice.wave);
  let from = 0;
  for (let start = 0; start < samples.length; start += BLOCK) {
    const time = (start + BLOCK) / rate;
    let to = valueAt(gain, time) * (ringing ? riseAndEnd(env, time) : envelopeAt(env, time));
    if (tremolo) to *= 1 - tremolo[0] * (0.5 - 0.5 * Math.cos(2 * Math.PI * tremolo[1] * time));
    const end = Math.min(start + BLOCK, samples.length);
    const step = (to - from) / BLOCK;
    for (let i = start; i < end; i++) samples[i] *= from += step;
    from = to;
  }
}

/** Rises like a quarter of a sine, stays, then falls by 60 decibels and ends at nothing. */
function envelopeAt([rise, stay, decay]: Envelope, time: number): number {
  if (time < rise) return Math.sin((Math.PI / 2) * (time / rise));
  if (time <= rise + stay) return 1;
  const fallen = (time - rise - stay) / decay;
  return fallen >= 1 ? 0 : Math.exp(-5 * fallen) * (1 - fallen);
}

/** For what dies away by itself: only a start and an end without a click. */
function riseAndEnd([rise, stay, decay]: Envelope, time: number): number {
  const left = rise + stay + decay - time;
  return Math.min(1, time / Math.max(rise, 1e-4)) * Math.max(0, Math.min(1, left / 0.02));
}
