/** Highest sample: 1 dB below full scale. */
const CEILING = 0.89;
/** Seconds over which the ear sums up loudness. */
const WINDOW = 0.2;

/**
 * Decibels of the loudest fifth of a second, weighed as it is heard: what a small speaker can't
 * give counts less, what lies above 1.5 kHz more.
 */
export function loudness(channels: readonly Float32Array[], rate: number): number {
  const length = channels[0].length;
  const window = Math.min(length, Math.round(WINDOW * rate));
  const hop = Math.max(1, window >> 2);
  const energy = new Float64Array(Math.ceil(length / hop));
  for (const channel of channels) addEnergy(energy, channel, hop, rate);
  let loudest = 0;
  const hops = Math.min(4, energy.length);
  for (let i = 0; i + hops <= energy.length; i++) {
    let sum = 0;
    for (let j = 0; j < hops; j++) sum += energy[i + j];
    loudest = Math.max(loudest, sum);
  }
  return 10 * Math.log10(loudest / Math.max(window, WINDOW * rate) / channels.length + 1e-12);
}

function addEnergy(energy: Float64Array, samples: Float32Array, hop: number, rate: number): void {
  const rumble = 1 - Math.exp((-2 * Math.PI * 180) / rate);
  const body = 1 - Math.exp((-2 * Math.PI * 1500) / rate);
  let slow = 0;
  let middle = 0;
  for (let i = 0; i < samples.length; i++) {
    slow += (samples[i] - slow) * rumble;
    const heard = samples[i] - slow;
    middle += (heard - middle) * body;
    const weighed = heard + (heard - middle) * 0.58;
    energy[(i / hop) | 0] += weighed * weighed;
  }
}

/** Brings the sound to a loudness; where peaks would pass the ceiling they are rounded off. */
export function level(channels: readonly Float32Array[], decibels: number, rate: number): void {
  const gain = 10 ** ((decibels - loudness(channels, rate)) / 20);
  let peak = 0;
  for (const channel of channels)
    for (const sample of channel) peak = Math.max(peak, Math.abs(sample));
  // More than 4 dB of rounding would be heard: then the sound stays a little softer.
  const scale = Math.min(gain, (CEILING * 1.6) / (peak || 1));
  for (const channel of channels) {
    for (let i = 0; i < channel.length; i++) channel[i] = round(channel[i] * scale);
  }
}

/** Straight up to half the ceiling, then ever flatter towards it. */
function round(sample: number): number {
  const knee = CEILING / 2;
  const size = Math.abs(sample);
  if (size <= knee) return sample;
  return Math.sign(sample) * (knee + knee * Math.tanh((size - knee) / knee));
}
