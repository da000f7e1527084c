/** Of its speed, per second, that the rolling content loses. */
const FRICTION = 3;
/** How hard the ends pull back, per second; after 5 / PULL seconds the content rests. */
const PULL = 16;
/** Pixels per second below which the content stands still. */
const SLOW = 12;
/** How much of the finger's way the content follows past its end. */
const STRETCH = 0.4;
/** Time over which a flinging finger's speed is taken, in seconds. */
const MEMORY = 0.05;

interface Glide {
  from: number;
  to: number;
  time: number;
  elapsed: number;
  /** Fast at first, then slower; else even. */
  slowing: boolean;
}

/** One direction of a scroll view: the content's place between its two ends, and its motion. */
export class ScrollAxis {
  low = 0;
  high = 0;
  at = 0;
  speed = 0;
  private _glide: Glide | null = null;
  private _seen = 0;

  get moving(): boolean {
    return this._glide !== null || this.speed !== 0 || this.past !== 0;
  }

  /** How far the content has left its range. */
  get past(): number {
    return this.at - this.clamp(this.at);
  }

  /** Where it will stand when code has done moving it. */
  get goal(): number {
    return this._glide?.to ?? this.at;
  }

  set(at: number, low: number, high: number): void {
    this.at = at;
    this.low = low;
    this.high = high;
  }

  /** The ends have moved: what comes next lies between them, and no more past one than a finger held it before. */
  refit(past: number): void {
    const { at } = this;
    if (Math.abs(this.past) > Math.abs(past)) {
      this.at = this.clamp(at) + past;
      this._seen += this.at - at;
      this.speed = 0;
    }
    if (!this._glide) return;
    this._glide.from = this.clamp(this._glide.from);
    this._glide.to = this.clamp(this._glide.to);
  }

  clamp(at: number): number {
    return Math.min(this.high, Math.max(this.low, at));
  }

  /** The finger takes hold. */
  hold(): void {
    this._glide = null;
    this.speed = 0;
    this._seen = this.at;
  }

  drag(delta: number, elastic: boolean): void {
    const outwards = this.past * delta > 0 || this.clamp(this.at + delta) !== this.at + delta;
    const next = this.at + (outwards && elastic ? delta * STRETCH : delta);
    this.at = elastic ? next : this.clamp(next);
  }

  /** Takes the finger's speed while it holds the content. */
  measure(dt: number): void {
    const speed = (this.at - this._seen) / dt;
    this.speed += (speed - this.speed) * Math.min(1, dt / MEMORY);
    this._seen = this.at;
  }

  glideTo(to: number, time: number, slowing: boolean): void {
    this.speed = 0;
    this._glide = time > 0 ? { from: this.at, to, time, elapsed: 0, slowing } : null;
    if (!this._glide) this.at = to;
  }

  /** Moves on by itself. */
  advance(dt: number, elastic: boolean): void {
    if (this._glide) this._advanceGlide(this._glide, dt);
    else if (this.moving) this._roll(dt, elastic);
  }

  private _roll(dt: number, elastic: boolean): void {
    if (this.past !== 0) this._pullBack(dt);
    else {
      this.at += this.speed * dt;
      this.speed *= Math.exp(-FRICTION * dt);
      if (Math.abs(this.speed) < SLOW) this.speed = 0;
    }
    if (elastic || this.past === 0) return;
    this.at = this.clamp(this.at);
    this.speed = 0;
  }

  private _advanceGlide(glide: Glide, dt: number): void {
    glide.elapsed += dt;
    const t = Math.min(1, glide.elapsed / glide.time);
    const eased = glide.slowing ? 1 - (1 - t) ** 4 : t;
    this.at = t === 1 ? glide.to : glide.from + (glide.to - glide.from) * eased;
    if (t === 1) this._glide = null;
  }

  /** A critically damped spring, solved exactly, so that it behaves at any frame rate. */
  private _pullBack(dt: number): void {
    const { past } = this;
    const push = this.speed + PULL * past;
    const fade = Math.exp(-PULL * dt);
    const left = (past + push * dt) * fade;
    this.speed = (push - PULL * (past + push * dt)) * fade;
    this.at += left - past;
    if (Math.abs(left) > 0.5 && left * past > 0) return;
    this.at = this.clamp(this.at);
    this.speed = 0;
  }
}
