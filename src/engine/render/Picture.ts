import type { Container } from 'pixi.js';
import type { Drawable } from '../draw/Drawable';

/** What one drawing component looks like: a display object that a node's view places. */
export interface Picture {
  readonly component: Drawable;
  readonly object: Container;
  /** How far the object must be stretched to fill the node's box. */
  readonly stretchX: number;
  readonly stretchY: number;
  /** Reads the component again; false when it now needs another kind of picture. */
  refresh(): boolean;
  /** The node's colour has changed. */
  recolor(): void;
  /** The node is shown larger than before, or the screen is. */
  sharpen(): void;
  destroy(): void;
}
