import { filter } from './filters';
import { loudness } from './loudness';

export interface Measures {
  seconds: number;
  /** Decibels below full scale. */
  peak: number;
  loudness: number;
  /** Share of the energy above 6 kHz, where sounds get shrill. */
  high: number;
  /** Mean of the samples; anything but 0 wastes room and clicks. */
  offset: number;
}

/** What can be said of a sound without hearing it. */
export function measure(channels: readonly Float32Array[], rate: number): Measures {
  const samples = channels[0];
  const shrill = samples.slice();
  filter(shrill, 'high', 6000, 0.7, rate);
  const peak = Math.max(
    ...channels.map((channel) =>
      channel.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0),
    ),
  );
  return {
    seconds: samples.length / rate,
    peak: 20 * Math.log10(peak),
    loudness: loudness(channels, rate),
    high: energy(shrill) / energy(samples),
    offset: samples.reduce((sum, sample) => sum + sample, 0) / samples.length,
  };
}

function energy(samples: Float32Array): number {
  return samples.reduce((sum, sample) => sum + sample * sample, 1e-12);
}
