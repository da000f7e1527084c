import type { Texture } from 'pixi.js';
import type { RenderTexture } from '../draw/RenderTexture';
import type { Node } from '../scene/Node';
import type { FigureSheet } from './FigureSheet';
import type { PictureStore } from './PictureStore';

/** What pictures and views need of the renderer. */
export interface Stage {
  readonly store: PictureStore;
  /** Device pixels of one design pixel. */
  readonly resolution: number;
  /** Something shows differently: the next frame has to be drawn. */
  touch(): void;
  /** A node's scale has changed: soon it is looked whether its picture is still sharp enough. */
  rescaled(): void;
  /** Calls back in every frame in which the node is visible, until the returned function is called. */
  animate(step: () => void): () => void;
  figureOf(source: string): FigureSheet;
  surfaceOf(texture: RenderTexture): Texture;
  /** Whether a circle around the node, in its own pixels, may be on the screen. */
  sees(node: Node, radius: number): boolean;
}

/**
 * The larger of a node's two scales on the screen, in quarters from 1 to 4. A little more than that doesn't
 * count: a dialog that swings open isn't worth drawing all of it again.
 */
export function enlargement(node: Node, stretch = 1): number {
  const { a, b, c, d } = node.worldTransform;
  const scale = Math.max(Math.hypot(a, b), Math.hypot(c, d)) * stretch;
  return Math.min(4, Math.max(1, Math.ceil(scale * 4 - 0.8) / 4));
}

/** Colour as PixiJS takes it. */
export const tintOf = ({ r, g, b }: { r: number; g: number; b: number }) =>
  (clamp(r) << 16) | (clamp(g) << 8) | clamp(b);

const clamp = (value: number) => Math.min(255, Math.max(0, Math.round(value)));
