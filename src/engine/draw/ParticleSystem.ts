import { assets } from '../assets/assets';
import { getHost } from '../host';
import { Drawable } from './Drawable';
import { type ParticleFile, Particles } from './Particles';

/**
 * What particles do when their node moves. `free`: they stay where they are in the world.
 * `relative`: they move with the node's parent. `grouped`: they move with the node.
 */
export const ParticlePosition = { free: 0, relative: 1, grouped: 2 } as const;

/** Many small pictures that fly, as `particle/<name>.json` describes. */
export class ParticleSystem extends Drawable {
  private _path = '';
  /** One of `ParticlePosition`. */
  positionType: number = ParticlePosition.free;
  /** Takes the node away when the last particle has gone. */
  autoRemoveOnFinish = false;

  /** @internal */
  _particles: Particles | null = null;
  private _lastX = Number.NaN;
  private _lastY = Number.NaN;

  /** Such as `particle/star`. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) return;
    this._path = path;
    this._particles = null;
    this._changed();
    if (path) this._load(path);
  }

  get loaded(): boolean {
    return this._particles !== null;
  }

  /** Begins to emit from the start; particles that fly already are gone. */
  restart(): void {
    this._particles?.restart();
  }

  /** Takes over a description that is already at hand. */
  setData(file: ParticleFile): void {
    this._particles = new Particles(file, () => getHost().random());
    this._changed();
  }

  override update(dt: number): void {
    const particles = this._particles;
    if (!particles || particles.finished) return;
    this._keepBehind(particles);
    particles.update(dt);
    if (particles.finished && this.autoRemoveOnFinish) this.node.destroy();
  }

  /** Particles that don't ride along stay behind when the node has moved. */
  private _keepBehind(particles: Particles): void {
    const free = this.positionType === ParticlePosition.free;
    const { a, b, c, d, tx, ty } = this.node.worldTransform;
    const x = free ? tx : this.node.x;
    const y = free ? ty : this.node.y;
    const dx = this._lastX - x;
    const dy = this._lastY - y;
    const first = Number.isNaN(dx);
    this._lastX = x;
    this._lastY = y;
    const det = a * d - b * c;
    if (first || det === 0 || this.positionType === ParticlePosition.grouped) return;
    if (dx !== 0 || dy !== 0) particles.shift((d * dx - c * dy) / det, (a * dy - b * dx) / det);
  }

  private _load(path: string): void {
    assets.load(path, 'particle', (_error, file) => {
      if (file && this.isValid && this._path === path) this.setData(file as ParticleFile);
    });
  }
}
