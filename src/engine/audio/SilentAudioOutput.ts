import type { AudioClip, AudioOutput, AudioPlayer } from './AudioOutput';
import { ClipPlayer } from './ClipPlayer';
import { loadRecipe } from './recipes';
import { soundSeconds, turnSeconds } from './renderSound';

/** Keeps the time of sounds that nobody hears: for tests, and for browsers without sound. */
export class SilentAudioOutput implements AudioOutput {
  private readonly now: () => number;

  /** `now` gives the seconds of the clock that the sounds follow. */
  constructor(now: () => number) {
    this.now = now;
  }

  async load(path: string): Promise<AudioClip> {
    const recipe = await loadRecipe(path);
    return { path, duration: soundSeconds(recipe), turn: turnSeconds(recipe) };
  }

  createPlayer(): AudioPlayer {
    return new ClipPlayer(this.now);
  }
}
