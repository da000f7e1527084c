import { BLOCK, pitchAt } from './curve';
import type { Curve } from './recipe';

type Kind = 'low' | 'high' | 'band';

/** Takes out what lies above, below or away from the frequency, in place. */
export function filter(
  samples: Float32Array,
  kind: Kind,
  hertz: Curve,
  focus: number,
  rate: number,
): void {
  const still = typeof hertz === 'number';
  const damping = 1 / focus;
  let g = warp(pitchAt(hertz, 0), rate);
  let band = 0;
  let low = 0;
  for (let start = 0; start < samples.length; start += BLOCK) {
    if (!still) g = warp(pitchAt(hertz, start / rate), rate);
    const a = 1 / (1 + g * (g + damping));
    const end = Math.min(start + BLOCK, samples.length);
    for (let i = start; i < end; i++) {
      const input = samples[i];
      const high = (input - (g + damping) * band - low) * a;
      const middle = band + g * high;
      band = middle + g * high;
      const bottom = low + g * middle;
      low = bottom + g * middle;
      samples[i] = kind === 'low' ? bottom : kind === 'high' ? high : middle * damping;
    }
  }
}

function warp(hertz: number, rate: number): number {
  return Math.tan((Math.PI * Math.min(hertz, rate * 0.45)) / rate);
}

/** The three resonances of the mouth, in hertz. */
const VOWELS: Readonly<Record<string, readonly [number, number, number]>> = {
  a: [800, 1250, 2700],
  e: [460, 1950, 2650],
  i: [290, 2250, 3000],
  o: [450, 820, 2600],
  u: [320, 700, 2400],
};
const MOUTH_GAINS = [1, 0.55, 0.16];

/** Sings the vowels one after the other over the length of the samples. */
export function sing(
  samples: Float32Array,
  vowels: string,
  head: number,
  rate: number,
): Float32Array {
  const seconds = samples.length / rate;
  const out = new Float32Array(samples.length);
  for (let formant = 0; formant < 3; formant++) {
    const hertz: number[] = [];
    [...vowels].forEach((vowel, i) => {
      hertz.push((seconds * (i + 0.5)) / vowels.length, VOWELS[vowel][formant] * head);
    });
    const layer = samples.slice();
    filter(layer, 'band', hertz, 5 + formant * 2, rate);
    for (let i = 0; i < out.length; i++) out[i] += layer[i] * MOUTH_GAINS[formant];
  }
  return out;
}

/** The room's answer alone: four walls that give the sound back, duller each time. */
export function* answerOfRoom(
  input: Float32Array,
  rate: number,
  side = 0,
): Generator<void, Float32Array> {
  const walls = [0.0297, 0.0371, 0.0411, 0.0437].map(
    (seconds) => new Wall(seconds + side * 0.0007, rate),
  );
  const spread = [0.005, 0.0017].map(
    (seconds) => new Float32Array(Math.round((seconds + side * 0.0003) * rate)),
  );
  const out = new Float32Array(input.length);
  for (let i = 0; i < input.length; i++) {
    if (i % 16384 === 0) yield;
    let sum = 0;
    for (const wall of walls) sum += wall.bounce(input[i]);
    for (const line of spread) {
      const at = i % line.length;
      const late = line[at];
      const now = sum * 0.25 + late * 0.5;
      line[at] = now;
      sum = (late - now * 0.5) * 4;
    }
    out[i] = sum * 0.25;
  }
  return out;
}

class Wall {
  private readonly line: Float32Array;
  private at = 0;
  private dull = 0;

  constructor(seconds: number, rate: number) {
    this.line = new Float32Array(Math.round(seconds * rate));
  }

  bounce(sample: number): number {
    const late = this.line[this.at];
    this.dull += (late - this.dull) * 0.55;
    this.line[this.at] = sample + this.dull * 0.78;
    if (++this.at === this.line.length) this.at = 0;
    return late;
  }
}
