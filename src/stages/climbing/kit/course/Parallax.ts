import { Component } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';

/** Of a backdrop, less the pixel by which two of them overlap. */
export const PICTURE_WIDTH = 1279;
/** Share of the camera's way by which the distance passes. */
const FAR_AWAY = 0.2;

/** Lets two backdrops side by side pass slowly, and without an end. */
export class Parallax extends Component {
  override lateUpdate(): void {
    const { x } = levelOf(this.node).getCameraNode();
    this.node.x = -((x * FAR_AWAY) % PICTURE_WIDTH);
  }
}
