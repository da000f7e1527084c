import type { Rect } from '../scene/geometry';
import type { Node } from '../scene/Node';
import type { RenderTexture } from './RenderTexture';
import type { SpriteFrame } from './SpriteFrame';

/** What a renderer can do on request, between frames. Without a screen there is none. */
export interface Painter {
  clear(texture: RenderTexture): void;
  draw(texture: RenderTexture, node: Node): void;
  /** Replaces the texture by a part of what the screen shows of a node. */
  film(texture: RenderTexture, node: Node, part: Rect): void;
  /** The screen as it would be drawn right now. */
  snapshot(texture: RenderTexture): void;
  free(texture: RenderTexture): void;
  /** Null while the graphics card is away. */
  toPng(texture: RenderTexture): string | null;
  /** Draws a picture that nobody shows yet, so that it will be there at once. Ends when it has been drawn. */
  drawAhead(frame: SpriteFrame): Promise<void>;
  /** The same for one of a figure's sources. */
  drawFigureAhead(source: string): Promise<void>;
  /** Sends for the faces of a text that nobody shows yet. */
  fetchFont(text: string): void;
}

export const painter: { current: Painter | null } = { current: null };
