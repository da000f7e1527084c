import { startHeadless } from '@/app/headless';
import { type AudioPlayer, app, assets, SilentAudioOutput, TestHost } from '@/engine';
import { mgrGame } from '@/level/mgrGame';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { NextFrame } from './Hands';
import { plugInVideos } from './plugInVideos';

/** Windows in CSS pixels: 16:9, a tablet, a wide phone. */
export const SHAPES = [
  { width: 1024, height: 576 },
  { width: 1024, height: 768 },
  { width: 844, height: 390 },
];

/** Phones held sideways, also in CSS pixels, and without what their browsers take of the height. */
export const PHONES = [
  { width: 667, height: 375 },
  { width: 740, height: 360 },
  { width: 800, height: 360 },
  { width: 844, height: 390 },
  { width: 932, height: 430 },
];

export interface Machine {
  /** Of the game's chance. */
  seed?: number;
  /** Frames a second. */
  rate?: number;
  shape?: { width: number; height: number };
  /** That of an earlier visit, whose storage and clock go on. */
  before?: TestHost;
}

export interface Game {
  host: TestHost;
  /** All that has made a sound. */
  players: AudioPlayer[];
  nextFrame: NextFrame;
  /** Lets so many seconds pass. */
  pass(seconds: number): Promise<void>;
}

class Speaker extends SilentAudioOutput {
  readonly players: AudioPlayer[] = [];

  override createPlayer(): AudioPlayer {
    this.players.push(super.createPlayer());
    return this.players.at(-1)!;
  }
}

/** The game as a new player gets it, on a clock that only frames move. Nothing is left of what ran before. */
export async function newGame({
  seed = 1,
  rate = 60,
  shape = SHAPES[0],
  before,
}: Machine = {}): Promise<Game> {
  await assets.whenIdle();
  // What is there already comes a frame sooner than what has to load, and from then on all is different.
  assets.releaseAll();
  const host = new TestHost();
  Object.assign(host.view, shape);
  for (const [key, text] of before?.storage.texts ?? []) host.storage.set(key, text);
  if (before) host.clock.advance(before.clock.now() - host.clock.now());
  const speaker = new Speaker(() => host.clock.now());
  mgrSound.setOutput(speaker);
  plugInVideos();
  await startHeadless(host);
  mgrGame.resetMap025Arr();
  mgrStageIWanner.resetTempStageInfo();
  host.complaints.length = 0;
  host.reseed(seed);
  const nextFrame = () => {
    host.clock.advance(1 / rate);
    app.tick(1 / rate);
    return assets.whenIdle();
  };
  const pass = async (seconds: number) => {
    for (let frames = Math.round(seconds * rate); frames > 0; frames--) await nextFrame();
  };
  return { host, players: speaker.players, nextFrame, pass };
}
