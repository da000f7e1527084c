import { type AnimationData, BONE_FIELDS } from './AnimationData';
import type { SkeletonData } from './SkeletonData';
import type { SkeletonPose } from './SkeletonPose';

interface Entry {
  readonly animation: AnimationData;
  readonly loop: boolean;
}

/** Plays a figure's movements, one at a time. */
export class AnimationState {
  /** 0 freezes the pose, 1 is the normal speed. */
  timeScale = 1;
  /** Each time a movement has run through, also when it starts over. */
  onComplete: ((animation: string) => void) | null = null;

  private entry: Entry | null = null;
  private readonly queued: Entry[] = [];
  private position = 0;
  private ended = false;

  private readonly mixes = new Map<string, number>();
  /** The movement last drawn: a change fades from the pose it left. Colours change at once. */
  private drawn: Entry | null = null;
  private readonly fadeFrom: Float64Array;
  private fadeTime = 0;
  private fadeLength = 0;

  private readonly warned = new Set<string>();

  constructor(
    private readonly data: SkeletonData,
    private readonly warn: (text: string) => void = console.warn,
  ) {
    this.fadeFrom = new Float64Array(data.bones.length * BONE_FIELDS);
  }

  /** Name of the movement that plays, "" before the first one. */
  get name(): string {
    return this.entry?.animation.name ?? '';
  }

  get duration(): number {
    return this.entry?.animation.duration ?? 0;
  }

  /** Seconds into the movement's present round. */
  get time(): number {
    return this.position;
  }

  set time(seconds: number) {
    this.position = Math.min(Math.max(0, seconds), this.duration);
    this.ended = false;
  }

  /** Plays a movement from its start and drops what was queued. A name that the figure lacks keeps the pose. */
  set(name: string, loop = true): void {
    const animation = this.find(name);
    if (!animation) return;
    this.queued.length = 0;
    this.start({ animation, loop });
  }

  /** Plays a movement when the present round of the one before it ends, also if that one loops. */
  queue(name: string, loop = true): void {
    const animation = this.find(name);
    if (!animation) return;
    this.queued.push({ animation, loop });
    if (!this.entry) this.start(this.queued.shift()!);
  }

  /** Seconds in which one movement fades into another. */
  setMix(from: string, to: string, seconds: number): void {
    this.mixes.set(`${from} ${to}`, seconds);
  }

  update(seconds: number): void {
    const step = seconds * this.timeScale;
    if (!this.entry || step <= 0) return;
    this.fadeTime += step;
    this.advance(step);
  }

  apply(pose: SkeletonPose): void {
    if (this.entry && this.entry !== this.drawn) this.beginFade(pose);
    if (this.entry) {
      pose.offsets.fill(0);
      for (const { target, curve } of this.entry.animation.channels)
        pose.offsets[target] = curve.at(this.position);
      if (this.fadeTime < this.fadeLength) this.fade(pose.offsets);
    }
    pose.update(this.entry?.animation ?? null, this.position);
  }

  private advance(step: number): void {
    for (let rest = step; ; ) {
      const entry = this.entry!;
      const { duration, name } = entry.animation;
      const before = this.position;
      const left = duration - before;
      this.position = Math.min(before + rest, duration);
      if (rest < left) return;
      rest -= left;
      if (!this.ended) this.onComplete?.(name);
      if (this.entry !== entry) return;
      if (this.queued.length > 0) this.start(this.queued.shift()!);
      else if (entry.loop && duration > 0) this.position = 0;
      else {
        this.ended = true;
        return;
      }
    }
  }

  private start(entry: Entry): void {
    this.entry = entry;
    this.position = 0;
    // From now, not from the next picture: who wasn't drawn meanwhile must not show a pose of long ago.
    this.fadeTime = 0;
    this.ended = false;
  }

  private beginFade(pose: SkeletonPose): void {
    const from = this.drawn;
    this.drawn = this.entry;
    this.fadeLength = from ? this.mixTime(from, this.entry!) : 0;
    if (this.fadeLength > 0) this.fadeFrom.set(pose.offsets.subarray(0, this.fadeFrom.length));
  }

  private mixTime(from: Entry, to: Entry): number {
    return this.mixes.get(`${from.animation.name} ${to.animation.name}`) ?? this.data.mix;
  }

  private fade(offsets: Float64Array): void {
    const left = 1 - this.fadeTime / this.fadeLength;
    for (let i = 0; i < this.fadeFrom.length; i++) {
      let away = this.fadeFrom[i]! - offsets[i]!;
      if (i % BONE_FIELDS === 2) away -= 360 * Math.round(away / 360);
      offsets[i]! += away * left;
    }
  }

  private find(name: string): AnimationData | undefined {
    const animation = this.data.findAnimation(name);
    if (animation || this.warned.has(name)) return animation;
    this.warned.add(name);
    this.warn(`skeleton/${this.data.name}.json has no animation "${name}"`);
    return undefined;
  }
}
