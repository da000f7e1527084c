import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { AppEvent, type AudioPlayer, app, assets, type TestHost } from '@/engine';
import { mgrRecord } from '../record/mgrRecord';
import { mgrSound } from './mgrSound';

const MUSIC = 1;
const OTHER_MUSIC = 150;
const JUMP = 102;
const WIN = 104;
const WATER = 111;
const DANCE = 264;

let host: TestHost;
const soon = () => play(host, 0.05);
const heard = (...ids: number[]) => ids.filter((id) => mgrSound.isSoundPlaying(id));

beforeEach(async () => {
  host = await startHeadless();
  mgrSound.stopAll();
});

test('one piece of music at a time; effects on top of it, loops until they are stopped', async () => {
  mgrSound.play(MUSIC);
  await soon();
  mgrSound.play(OTHER_MUSIC);
  mgrSound.play(JUMP);
  mgrSound.play(WATER);
  await soon();
  expect(heard(MUSIC, OTHER_MUSIC, JUMP, WATER)).toEqual([OTHER_MUSIC, JUMP, WATER]);
  await play(host, 3);
  expect(heard(OTHER_MUSIC, JUMP, WATER)).toEqual([OTHER_MUSIC, WATER]);
  mgrSound.stop(WATER);
  expect(heard(WATER)).toEqual([]);
  mgrSound.play(424242);
});

const playersOf = (id: number): AudioPlayer[] =>
  Reflect.get(mgrSound, '_effectSources').get(String(id));

test('several of one sound at the same moment are all played, and as loud as one', async () => {
  for (let i = 0; i < 5; i++) mgrSound.play(WIN);
  await soon();
  const players = playersOf(WIN);
  expect(players.filter(({ playing }) => playing)).toHaveLength(5);
  expect(players.reduce((sum, { volume }) => sum + volume, 0)).toBeCloseTo(1);
});

test('a quick series is hardly louder than one', async () => {
  for (let i = 0; i < 6; i++) {
    mgrSound.play(WIN);
    await play(host, 0.07);
  }
  const players = playersOf(WIN);
  expect(players).toHaveLength(6);
  expect(players.reduce((sum, { volume }) => sum + volume ** 2, 0)).toBeLessThan(3);
});

test('music that was replaced stays silent, however long the next one loads', async () => {
  mgrSound.play(MUSIC);
  await soon();
  const load = vi.spyOn(assets, 'load').mockImplementation(() => {});
  mgrSound.play(OTHER_MUSIC);
  await play(host, 2.1);
  load.mockRestore();
  expect(Reflect.get(mgrSound, '_musicSource').playing).toBe(false);
});

test('a loop that is stopped before it has loaded never begins', async () => {
  mgrSound.play(WATER);
  mgrSound.stop(WATER);
  await soon();
  expect(heard(WATER)).toEqual([]);
});

test("switches are the player's own and are remembered", async () => {
  mgrSound.play(MUSIC);
  await soon();
  mgrSound.setMusicVomue(0);
  mgrSound.setEffectVolume(0);
  mgrSound.play(JUMP);
  await soon();
  expect(heard(MUSIC, JUMP)).toEqual([]);
  expect(mgrRecord.getData('sound')).toEqual({ musicVolume: 0, effectVolume: 0 });
  mgrSound.setMusicVomue(1);
  await soon();
  expect(heard(MUSIC)).toEqual([MUSIC]);
});

test('it is silent until every reason for silence has gone, and no switch changes by that', async () => {
  mgrSound.play(MUSIC);
  mgrSound.play(WATER);
  await soon();
  mgrSound.pauseSound('mgrAd');
  app.events.emit(AppEvent.hidden);
  mgrSound.resumeSound('mgrAd');
  mgrSound.resumeSound();
  mgrSound.play(JUMP);
  await soon();
  expect(heard(MUSIC, WATER, JUMP)).toEqual([]);
  app.events.emit(AppEvent.shown);
  await soon();
  expect(heard(MUSIC, WATER)).toEqual([MUSIC]);
  expect(mgrSound.getMusicVolmue()).toBe(1);
});

test.each([
  { what: 'a win', sounds: [WIN], seconds: 1.4 },
  { what: 'a dance, though a win is shorter', sounds: [DANCE, WIN], seconds: 4 },
])('the music steps back for $what, and comes back by itself', async ({ sounds, seconds }) => {
  const louder: number[] = [];
  const volume = () => Reflect.get(mgrSound, '_musicSource').volume;
  mgrSound.play(MUSIC);
  await soon();
  for (const id of sounds) mgrSound.play(id);
  for (const span of [seconds - 0.1, 0.5, 1]) {
    await play(host, span);
    louder.push(volume());
  }
  expect(louder[0]).toBeLessThan(0.5);
  expect(louder[1]).toBeGreaterThan(louder[0]);
  expect(louder[2]).toBeCloseTo(1);
});
