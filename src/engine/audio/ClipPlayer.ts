import type { AudioClip, AudioPlayer } from './AudioOutput';

/** Keeps a player's time. Heard or not, a sound lasts as long as its clip. */
export class ClipPlayer implements AudioPlayer {
  loop = false;
  protected readonly now: () => number;
  private heldClip: AudioClip | null = null;
  private heldVolume = 1;
  private startedAt: number | null = null;
  /** Seconds of one round while looping, else 0. */
  private round = 0;

  /** `now` gives the seconds of the clock that the sound follows. */
  constructor(now: () => number) {
    this.now = now;
  }

  get clip(): AudioClip | null {
    return this.heldClip;
  }

  set clip(clip: AudioClip | null) {
    this.stop();
    this.heldClip = clip;
  }

  get volume(): number {
    return this.heldVolume;
  }

  set volume(volume: number) {
    this.heldVolume = Math.min(1, Math.max(0, volume));
    this.volumeChanged();
  }

  get duration(): number {
    return this.heldClip?.duration ?? 0;
  }

  get playing(): boolean {
    if (this.startedAt === null) return false;
    return this.round > 0 || this.now() - this.startedAt < this.duration;
  }

  get currentTime(): number {
    if (!this.playing) return 0;
    const elapsed = this.now() - this.startedAt!;
    return this.round ? elapsed % this.round : elapsed;
  }

  play(): void {
    this.stop();
    if (!this.heldClip) return;
    this.round = this.loop ? (this.heldClip.turn ?? this.heldClip.duration) : 0;
    this.begin(this.heldClip);
    this.startedAt = this.now();
  }

  rewind(): void {
    if (this.playing) this.play();
  }

  stop(): void {
    if (this.startedAt === null) return;
    this.startedAt = null;
    this.end();
  }

  /** Makes it heard. */
  protected begin(_clip: AudioClip): void {}

  protected end(): void {}

  protected volumeChanged(): void {}
}
