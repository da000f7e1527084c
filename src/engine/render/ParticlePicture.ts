/*
 * Shows a particle system as a pool of sprites under one container. The stage runs the step
 * registered in the constructor: it adds sprites until there is one for each live particle, places
 * those and scales the rest to zero. A new frame texture goes to existing sprites through
 * _retexture, while sprites made later take it on creation.
 */
import { Container, Sprite } from 'pixi.js';
import type { ParticleSystem } from '../draw/ParticleSystem';
import type { Particle, Particles } from '../draw/Particles';
import { SpriteFrame } from '../draw/SpriteFrame';
import { FrameTexture } from './FrameTexture';
import type { Picture } from './Picture';
import { enlargement, type Stage, tintOf } from './Stage';

const RADIANS = Math.PI / 180;

/** One sprite a particle; those that rest are squeezed to nothing, so the scene's structure stays as it is. */
export class ParticlePicture implements Picture {
  readonly object = new Container<Sprite>();
  readonly stretchX = 1;
  readonly stretchY = 1;
  private readonly _frame: FrameTexture;
  private readonly _stop: () => void;

  constructor(
    readonly component: ParticleSystem,
    private readonly _stage: Stage,
  ) {
    this._frame = new FrameTexture(_stage, () => this._retexture());
    this._stop = _stage.animate(() => this._step());
    this.refresh();
  }

  refresh(): boolean {
    const file = this.component._particles?.file;
    const frame = file ? SpriteFrame.fromPath(file.picture) : null;
    this._frame.show(frame);
    if (file && frame) {
      // A size may be one number or a list, and flat() levels both. Sizes [20, 40] without an end
      // size give 40; on a frame 80 wide that is a factor of 0.5.
      const largest = Math.max(...[file.size, file.endSize ?? 0].flat());
      this._frame.want(enlargement(this.component.node, largest / frame.originalSize.width));
    }
    this._retexture();
    return true;
  }

  /**
   * Nothing to do, since _place reads the node's colour for each live particle at every step.
   */
  recolor(): void {}
  sharpen(): void {}

  destroy(): void {
    this._stop();
    this._frame.destroy();
    this.object.destroy({ children: true });
  }

  private _retexture(): void {
    for (const sprite of this.object.children) sprite.texture = this._frame.texture;
  }

  private _step(): void {
    const particles = this.component._particles;
    const { children } = this.object;
    // When the count falls to 0, one more step runs to squeeze the sprites. After that the first
    // scale is 0 and steps end before touch, so an idle system causes no drawing.
    if (!particles || (particles.count === 0 && !children[0]?.scale.x)) return;
    while (children.length < particles.count) {
      this.object.addChild(new Sprite({ texture: this._frame.texture, anchor: 0.5 }));
    }
    for (let i = 0; i < children.length; i++) {
      if (i < particles.count) this._place(children[i]!, particles.list[i]!, particles);
      else children[i]!.scale.set(0);
    }
    this._stage.touch();
  }

  private _place(sprite: Sprite, particle: Particle, { startColor, endColor }: Particles): void {
    // Runs from 0 at birth to 1 at the end of life: at age 1 of 4 it is 0.25, and a size going
    // from 40 to 20 stands at 35.
    const share = particle.age / particle.life;
    const size = mix(particle.startSize, particle.endSize, share);
    sprite.position.set(particle.x, -particle.y);
    sprite.scale.set(size / sprite.texture.width);
    sprite.rotation = -particle.angle * RADIANS;
    sprite.alpha = mix(startColor[3], endColor[3], share);
    const { r, g, b } = this.component.node.color;
    sprite.tint = tintOf({
      r: r * mix(startColor[0], endColor[0], share),
      g: g * mix(startColor[1], endColor[1], share),
      b: b * mix(startColor[2], endColor[2], share),
    });
  }
}

const mix = (from: number, to: number, share: number) => from + (to - from) * share;
