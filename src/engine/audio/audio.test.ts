import { describe, expect, it } from 'vitest';
import table from '../../../resources/cfg/sound_db.csv?raw';
import { filter } from './filters';
import { loudness as loudnessOf } from './loudness';
import { measure } from './measure';
import { seededRandom } from './random';
import { isMusic, type Wave } from './recipe';
import { loadRecipe } from './recipes';
import { renderSound, soundSeconds, turnSeconds } from './renderSound';
import { SilentAudioOutput } from './SilentAudioOutput';
import { sound } from './sources';

const RATE = 24000;

const rows = table
  .trim()
  .split('\n')
  .slice(2)
  .map((line) => line.split(','))
  .map(([id, name, type, path, , , loops]) => ({
    id,
    name,
    path,
    music: type === '1',
    loops: loops === 'TRUE',
  }));

/** Steps between neighbouring samples: how large they get, and the one where the sound turns back. */
function steps(samples: Float32Array, turn: number): { largest: number; seam: number } {
  let largest = 0;
  for (let i = 1; i < turn; i++) largest = Math.max(largest, Math.abs(samples[i] - samples[i - 1]));
  return { largest, seam: Math.abs(samples[0] - samples[turn - 1]) };
}

describe('every sound of the table', () => {
  it.each(rows)('$id $name', async ({ path, music, loops }) => {
    const recipe = await loadRecipe(path);
    const channels = renderSound(recipe, RATE);
    const { seconds, peak, loudness, high, offset } = measure(channels, RATE);
    expect(isMusic(recipe)).toBe(music);
    expect(seconds).toBeCloseTo(soundSeconds(recipe), 2);
    expect(peak).toBeLessThan(-1);
    expect(loudness).toBeGreaterThan(music ? -27 : -30);
    expect(loudness).toBeLessThan(music ? -23 : -18);
    expect(high).toBeLessThan(0.15);
    expect(Math.abs(offset)).toBeLessThan(0.005);

    const turn = Math.round(turnSeconds(recipe) * RATE);
    const { largest, seam } = steps(channels[0], turn);
    if (music || loops) expect(seam).toBeLessThan(largest);
    else expect(Math.abs(channels[0][0]) + Math.abs(channels[0].at(-1)!)).toBeLessThan(0.01);

    // What a phone's speaker gives of it must still be heard over the music.
    for (const channel of channels) filter(channel, 'high', 800, 0.7, RATE);
    expect(loudnessOf(channels, RATE)).toBeGreaterThan(-37);
  });
});

/** How much of a frequency is in the samples. */
function share(samples: Float32Array, hertz: number): number {
  let even = 0;
  let odd = 0;
  samples.forEach((sample, i) => {
    const turn = (2 * Math.PI * hertz * i) / RATE;
    const window = Math.sin((Math.PI * i) / samples.length);
    even += window * sample * Math.cos(turn);
    odd += window * sample * Math.sin(turn);
  });
  return Math.hypot(even, odd);
}

it.each<Wave>(['pluck', 'marimba', 'saw'])('a %s is in tune, high and low', (wave) => {
  for (const pitch of [110, 262, 1047]) {
    const samples = sound({ wave, pitch }, 1, RATE, 2, RATE, seededRandom(1));
    const tenCents = 2 ** (1 / 120);
    expect(share(samples, pitch)).toBeGreaterThan(share(samples, pitch * tenCents));
    expect(share(samples, pitch)).toBeGreaterThan(share(samples, pitch / tenCents));
  }
});

it('the strings of an instrument are equally loud', () => {
  const strings = [...Array(24).keys()].map((i) => {
    const string = { wave: 'pluck', pitch: 200 + 20 * i } as const;
    return loudnessOf([sound(string, 1, RATE, 1, RATE, seededRandom(i))], RATE);
  });
  expect(Math.max(...strings) - Math.min(...strings)).toBeLessThan(3);
});

describe('a player', () => {
  let now = 0;
  const output = new SilentAudioOutput(() => now);

  it('plays a sound once, or round and round until it is stopped', async () => {
    const player = output.createPlayer();
    player.clip = await output.load('snd/sfx/jump');
    const { duration } = player;
    player.play();
    now += duration / 2;
    expect(player.playing).toBe(true);
    expect(player.currentTime).toBeCloseTo(duration / 2);
    now += duration;
    expect(player.playing).toBe(false);
    expect(player.currentTime).toBe(0);

    player.loop = true;
    player.play();
    now += duration * 10.25;
    expect(player.currentTime).toBeCloseTo(duration * 0.25);
    player.rewind();
    expect(player.currentTime).toBe(0);
    player.stop();
    expect(player.playing).toBe(false);
    player.rewind();
    expect(player.playing).toBe(false);
  });

  it('turns music back before its fading out', async () => {
    const player = output.createPlayer();
    player.clip = await output.load('snd/bgm/bgm');
    player.loop = true;
    player.play();
    for (let second = 0; second < 200; second++) {
      now += 1;
      expect(player.currentTime + 2).toBeLessThan(player.duration);
    }
  });

  it('says so when there is no such sound', async () => {
    await expect(output.load('snd/sfx/nothing')).rejects.toThrow('snd/sfx/nothing');
  });
});
