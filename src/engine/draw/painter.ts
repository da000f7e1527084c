import type { Node } from '../scene/Node';
import type { RenderTexture } from './RenderTexture';
import type { SpriteFrame } from './SpriteFrame';

/** What a renderer can do on request, between frames. Without a screen there is none. */
export interface Painter {
  clear(texture: RenderTexture): void;
  draw(texture: RenderTexture, node: Node): void;
  /** The screen as it would be drawn right now. */
  snapshot(texture: RenderTexture): void;
  free(texture: RenderTexture): void;
  toPng(texture: RenderTexture): string;
  /** Draws a picture that nobody shows yet, so that it will be there at once. */
  drawAhead(frame: SpriteFrame): void;
  /** Sends for the faces of a text that nobody shows yet. */
  fetchFont(text: string): void;
}

export const painter: { current: Painter | null } = { current: null };
