import type { Node } from '../scene/Node';
import type { RenderTexture } from './RenderTexture';

/** What a renderer can do on request, between frames. Without a screen there is none. */
export interface Painter {
  clear(texture: RenderTexture): void;
  draw(texture: RenderTexture, node: Node): void;
  /** The screen as it would be drawn right now. */
  snapshot(texture: RenderTexture): void;
  free(texture: RenderTexture): void;
}

export const painter: { current: Painter | null } = { current: null };
