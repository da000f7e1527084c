import { parseColor, type Rgba } from '../skeleton/parseColor';

/** One number, or the two between which each particle draws its own. */
type Range = number | readonly [from: number, to: number];

/** How particles are written. Lengths are design pixels, times seconds, angles degrees counter-clockwise from the right. */
export interface ParticleFile {
  picture: string;
  /** Seconds of emission; absent it never ends. */
  duration?: number;
  /** Particles a second. */
  rate?: number;
  /** Particles at the very start. */
  burst?: number;
  life: Range;
  /** Size of the box, around the node, in which particles begin. */
  area?: readonly [width: number, height: number];
  angle?: Range;
  speed?: Range;
  gravity?: readonly [x: number, y: number];
  /** Share of its speed that a particle loses in a second. */
  drag?: number;
  /** Width at the start and at the end. */
  size: Range;
  endSize?: Range;
  /** Degrees, and degrees a second. */
  turn?: Range;
  spin?: Range;
  /** 'rrggbbaa' */
  color?: string;
  endColor?: string;
}

export interface Particle {
  x: number;
  y: number;
  velocityX: number;
  velocityY: number;
  age: number;
  life: number;
  startSize: number;
  endSize: number;
  angle: number;
  spin: number;
}

const WHITE = 'ffffffff';

/** The flight of one system's particles, in its node's space. */
export class Particles {
  /** The first `count` fly; the others wait to be used again. */
  readonly list: Particle[] = [];
  count = 0;
  readonly startColor: Rgba;
  readonly endColor: Rgba;
  private _time = 0;
  private _owed = 0;
  private _emitting = true;

  constructor(
    readonly file: ParticleFile,
    private readonly _random: () => number,
  ) {
    this.startColor = parseColor(file.color ?? WHITE) ?? [1, 1, 1, 1];
    this.endColor = parseColor(file.endColor ?? file.color ?? WHITE) ?? this.startColor;
    this.restart();
  }

  get finished(): boolean {
    return !this._emitting && this.count === 0;
  }

  restart(): void {
    this.count = 0;
    this._time = 0;
    this._owed = this.file.burst ?? 0;
    this._emitting = true;
  }

  stop(): void {
    this._emitting = false;
  }

  /** Keeps particles where they are when their node moves by the opposite way. */
  shift(x: number, y: number): void {
    for (let i = 0; i < this.count; i++) {
      this.list[i]!.x += x;
      this.list[i]!.y += y;
    }
  }

  update(dt: number): void {
    this._fly(dt);
    if (!this._emitting) return;
    this._owed += (this.file.rate ?? 0) * dt;
    for (; this._owed >= 1; this._owed--) this._emit();
    this._time += dt;
    if (this.file.duration !== undefined && this._time >= this.file.duration) this.stop();
  }

  private _fly(dt: number): void {
    const [gravityX, gravityY] = this.file.gravity ?? [0, 0];
    const kept = Math.max(0, 1 - (this.file.drag ?? 0) * dt);
    for (let i = this.count - 1; i >= 0; i--) {
      const particle = this.list[i]!;
      particle.age += dt;
      if (particle.age >= particle.life) {
        this._retire(i);
        continue;
      }
      particle.velocityX = particle.velocityX * kept + gravityX * dt;
      particle.velocityY = particle.velocityY * kept + gravityY * dt;
      particle.x += particle.velocityX * dt;
      particle.y += particle.velocityY * dt;
      particle.angle += particle.spin * dt;
    }
  }

  private _retire(index: number): void {
    const last = --this.count;
    const gone = this.list[index]!;
    this.list[index] = this.list[last]!;
    this.list[last] = gone;
  }

  private _emit(): void {
    const { file } = this;
    const particle = (this.list[this.count] ??= {} as Particle);
    this.count++;
    const [width, height] = file.area ?? [0, 0];
    const angle = (this._pick(file.angle ?? [0, 360]) * Math.PI) / 180;
    const speed = this._pick(file.speed ?? 0);
    particle.x = (this._random() - 0.5) * width;
    particle.y = (this._random() - 0.5) * height;
    particle.velocityX = Math.cos(angle) * speed;
    particle.velocityY = Math.sin(angle) * speed;
    particle.age = 0;
    particle.life = this._pick(file.life);
    particle.startSize = this._pick(file.size);
    particle.endSize = file.endSize === undefined ? particle.startSize : this._pick(file.endSize);
    particle.angle = this._pick(file.turn ?? 0);
    particle.spin = this._pick(file.spin ?? 0);
  }

  private _pick(range: Range): number {
    if (typeof range === 'number') return range;
    return range[0] + (range[1] - range[0]) * this._random();
  }
}
