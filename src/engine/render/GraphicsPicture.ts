/*
 * Turns the paintings recorded by a Graphics component into renderer objects, spread over chunks
 * in one container. A refresh compares generation and newest painting with what it drew last,
 * throws away what no longer holds, and then paints from there to the end of the list. The node's
 * colour is a tint on the container, so recolouring builds nothing.
 */
import { Container, Graphics as PixiGraphics } from 'pixi.js';
import type { Graphics, Painting, PathStep } from '../draw/Graphics';
import type { Picture } from './Picture';
import { type Stage, tintOf } from './Stage';

/** Paintings that share one display object: what is finished needn't be built again when more is drawn. */
const CHUNK = 32;

/** A drawing by hand. Only its newest part is built anew when it grows. */
export class GraphicsPicture implements Picture {
  readonly object = new Container<PixiGraphics>();
  readonly stretchX = 1;
  readonly stretchY = 1;
  private _generation = -1;
  private _drawn = 0;
  private _last: Painting | null = null;

  constructor(
    readonly component: Graphics,
    private readonly _stage: Stage,
  ) {
    this.refresh();
    this.recolor();
  }

  refresh(): boolean {
    // Only the newest painting drawn is compared with the list. A change to an older one goes
    // unnoticed unless the generation changes too.
    const { _paintings: paintings, _generation: generation } = this.component;
    if (generation !== this._generation) this._clear();
    this._generation = generation;
    if (paintings[this._drawn - 1] !== this._last && this._last) this._dropChunk();
    for (; this._drawn < paintings.length; this._drawn++) {
      // Both ways of discarding set the count back to a multiple of CHUNK, so a fresh chunk is
      // there before anything is painted.
      if (this._drawn % CHUNK === 0) this.object.addChild(new PixiGraphics());
      paint(this.object.children.at(-1)!, paintings[this._drawn]!);
    }
    this._last = paintings.at(-1) ?? null;
    this._stage.touch();
    return true;
  }

  recolor(): void {
    this.object.tint = tintOf(this.component.node.color);
  }

  sharpen(): void {}

  /** Told about children only, they would keep what they have drawn for ever. */
  destroy(): void {
    this.object.destroy({ children: true, context: true });
  }

  private _clear(): void {
    // Without options, a chunk also frees the drawing it owns.
    for (const chunk of this.object.removeChildren()) chunk.destroy();
    this._drawn = 0;
    this._last = null;
  }

  private _dropChunk(): void {
    this.object.children.at(-1)?.destroy();
    // Back to the first painting of the destroyed chunk: 40 drawn gives 32, and 32 drawn gives 0,
    // since the 32nd still belongs to the first chunk.
    this._drawn = Math.floor((this._drawn - 1) / CHUNK) * CHUNK;
  }
}

function paint(target: PixiGraphics, { path, length, style }: Painting): void {
  // Keeps steps of the previous painting in this chunk out of this one.
  target.beginPath();
  // The path may hold more steps than belong to this painting; length says where it ends.
  for (let i = 0; i < length; i++) addStep(target, path[i]!);
  const color = tintOf(style.paint);
  const alpha = (style.paint.a ?? 255) / 255;
  if (style.kind === 'fill') target.fill({ color, alpha });
  else target.stroke({ color, alpha, width: style.width, join: style.join, cap: style.cap });
}

/** The path's y goes up, the renderer's down. */
function addStep(target: PixiGraphics, step: PathStep): void {
  switch (step[0]) {
    case 'move':
      target.moveTo(step[1], -step[2]);
      break;
    case 'line':
      target.lineTo(step[1], -step[2]);
      break;
    case 'quadratic':
      target.quadraticCurveTo(step[1], -step[2], step[3], -step[4]);
      break;
    case 'cubic':
      target.bezierCurveTo(step[1], -step[2], step[3], -step[4], step[5], -step[6]);
      break;
    case 'ellipse':
      // Only the centre is mirrored; the radii stay positive.
      target.ellipse(step[1], -step[2], step[3], step[4]);
      break;
    case 'rect':
      addRect(target, step);
      break;
    case 'close':
      target.closePath();
  }
}

function addRect(target: PixiGraphics, step: PathStep & { 0: 'rect' }): void {
  const [, x, y, width, height, radius] = step;
  // A rectangle starts at its lower edge here but at its upper one in the renderer: y 10 and
  // height 20 give -30.
  if (radius) target.roundRect(x, -y - height, width, height, radius);
  else target.rect(x, -y - height, width, height);
}
