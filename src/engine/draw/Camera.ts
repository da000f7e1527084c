import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import { cameras } from './cameraSpace';
import { painter } from './painter';
import type { RenderTexture } from './RenderTexture';

/**
 * Shows a layer from where the camera's node stands. With the node at (0, 0) the layer is drawn as it lies;
 * moving the node moves the picture the other way, world positions stay what they are.
 */
export class Camera extends Component {
  /** The subtree seen through this camera; null for one that shows the whole screen. */
  layer: Node | null = null;
  /** Where `render` draws to. */
  targetTexture: RenderTexture | null = null;

  override onEnable(): void {
    cameras.add(this);
  }

  override onDisable(): void {
    cameras.delete(this);
  }

  /** Draws the screen once, now, into the target texture. */
  render(): void {
    if (this.targetTexture) painter.current?.snapshot(this.targetTexture);
  }
}
