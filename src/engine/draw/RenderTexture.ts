import type { Rect } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { painter } from './painter';
import { SpriteFrame } from './SpriteFrame';

/** A picture that the game itself draws: a snapshot of the screen or of a subtree. */
export class RenderTexture {
  /** @internal The renderer's own record. */
  _surface: unknown = null;

  /** In design pixels. */
  constructor(
    readonly width: number,
    readonly height: number,
  ) {}

  /** Makes it wholly transparent. */
  clear(): void {
    painter.current?.clear(this);
  }

  /**
   * Draws a node with all below it on top of what is there, also one that is hidden behind the screen's
   * edge or has no parent. The node's parent space is taken: its origin lies in the texture's centre.
   */
  draw(node: Node): void {
    painter.current?.draw(this, node);
  }

  /**
   * Shows a part of what the screen shows of a node and all below it, given in world space of the unmoved screen.
   * Called in every frame, this is a film of it.
   */
  film(node: Node, part: Rect): void {
    painter.current?.film(this, node, part);
  }

  /** The whole picture, or a part of it; (0, 0) is the upper left corner. */
  frame(rect?: Rect): SpriteFrame {
    return SpriteFrame.fromTexture(this, rect);
  }

  /** The picture as a `data:` address, one pixel for each design pixel; null without a screen. */
  toPng(): string | null {
    return painter.current?.toPng(this) ?? null;
  }

  /** Frees its memory; sprites that still show it become empty. */
  destroy(): void {
    painter.current?.free(this);
  }
}
