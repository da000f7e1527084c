import type { AudioClip, AudioOutput, AudioPlayer } from './AudioOutput';
import { ClipPlayer } from './ClipPlayer';
import { isMusic, type Recipe } from './recipe';
import { loadRecipe } from './recipes';
import { renderInSteps, turnSeconds } from './renderSound';

/** Music is soft and long: half the usual rate saves half the memory, and nobody hears it. */
const MUSIC_RATE = 24000;
const EFFECT_RATE = 32000;
/** Milliseconds of rendering between two frames. */
const SLICE = 8;
/** Seconds over which a stopped sound fades, so that it doesn't click. */
const FADE = 0.02;
/** Milliseconds after which a short sound that nobody could hear comes too late. */
const MOMENT = 300;
/** What a browser takes for the player's leave to make a sound. */
const UNLOCKING_EVENTS = ['pointerdown', 'pointerup', 'touchend', 'keydown'];

interface WebAudioClip extends AudioClip {
  readonly buffer: AudioBuffer;
}

/** The browser's sound. It keeps silent until the player first touches the page; music asked for earlier starts then. */
export class WebAudioOutput implements AudioOutput {
  private readonly context: AudioContext;
  private readonly clips = new Map<string, Promise<AudioClip>>();

  constructor() {
    this.context = new AudioContext({ latencyHint: 'interactive' });
    // The listeners stay: a phone call or another page may silence the context at any time.
    for (const type of UNLOCKING_EVENTS)
      window.addEventListener(type, () => this.wake(), { capture: true, passive: true });
  }

  load(path: string): Promise<AudioClip> {
    let clip = this.clips.get(path);
    if (!clip) {
      clip = this.render(path);
      this.clips.set(path, clip);
      clip.catch(() => this.clips.delete(path));
    }
    return clip;
  }

  createPlayer(): AudioPlayer {
    return new WebAudioPlayer(this.context);
  }

  private wake(): void {
    if (this.context.state !== 'running') this.context.resume().catch(() => {});
  }

  private async render(path: string): Promise<AudioClip> {
    const recipe = await loadRecipe(path);
    // Music waits until the game has time. An effect belongs to what is seen now.
    const [rate, pause] = isMusic(recipe) ? [MUSIC_RATE, idle] : [EFFECT_RATE, nextTask];
    const channels = await renderBetweenFrames(recipe, rate, pause);
    const buffer = this.context.createBuffer(channels.length, channels[0].length, rate);
    channels.forEach((channel, i) => {
      buffer.getChannelData(i).set(channel);
    });
    const clip: WebAudioClip = {
      path,
      duration: buffer.duration,
      turn: turnSeconds(recipe),
      buffer,
    };
    return clip;
  }
}

async function renderBetweenFrames(
  recipe: Recipe,
  rate: number,
  pause: () => Promise<void>,
): Promise<Float32Array[]> {
  const steps = renderInSteps(recipe, rate);
  let pauseAt = performance.now() + SLICE;
  for (;;) {
    const step = steps.next();
    if (step.done) return step.value;
    if (performance.now() < pauseAt) continue;
    await pause();
    pauseAt = performance.now() + SLICE;
  }
}

function nextTask(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve));
}

function idle(): Promise<void> {
  return new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve(), { timeout: 50 });
    else setTimeout(resolve, 12);
  });
}

class WebAudioPlayer extends ClipPlayer {
  private readonly context: AudioContext;
  private source: AudioBufferSourceNode | null = null;
  private gain: GainNode | null = null;

  constructor(context: AudioContext) {
    super(() => context.currentTime);
    this.context = context;
  }

  protected override begin(clip: AudioClip): void {
    const source = this.context.createBufferSource();
    const gain = this.context.createGain();
    source.buffer = (clip as WebAudioClip).buffer;
    source.loop = this.loop;
    source.loopEnd = clip.turn ?? clip.duration;
    source.onended = () => gain.disconnect();
    // What goes round has no beginning: it would start with a click.
    gain.gain.value = this.loop ? 0 : this.volume;
    source.connect(gain).connect(this.context.destination);
    source.start();
    this.source = source;
    this.gain = gain;
    if (this.loop) this.volumeChanged();
    const giveUp = () => {
      if (this.isSilenced && this.source === source) this.stop();
    };
    // During a phone call sounds wait, and would all be heard at its end.
    if (!this.loop) setTimeout(giveUp, MOMENT);
  }

  private get isSilenced(): boolean {
    return this.context.state !== 'running';
  }

  protected override end(): void {
    if (this.isSilenced) this.gain?.disconnect();
    const now = this.context.currentTime;
    this.gain?.gain.setTargetAtTime(0, now, FADE / 4);
    this.source?.stop(now + FADE);
    // The volume of what this player plays next would bring it back, and it would end with a click.
    this.gain = null;
  }

  protected override volumeChanged(): void {
    if (!this.gain) return;
    // Nobody has heard it yet: a fade would only let its first stroke through at the old volume.
    if (this.playing && !this.loop && this.currentTime === 0) this.gain.gain.value = this.volume;
    else this.gain.gain.setTargetAtTime(this.volume, this.context.currentTime, FADE / 4);
  }
}
