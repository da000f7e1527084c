import { screenToWorld } from '../draw/cameraSpace';
import { NodeTouch, type TouchEvent } from '../input/TouchEvent';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

export const SliderEvent = {
  /** On the slider's node, with the `Slider`, when the player has moved it. */
  slide: 'slide',
} as const;

/** A value from 0 to 1 that the player sets by dragging, or tapping, along the node. */
export class Slider extends Component {
  handle: Node | null = null;
  private _progress = 0.5;

  get progress(): number {
    return this._progress;
  }
  set progress(progress: number) {
    this._progress = Math.min(1, Math.max(0, progress));
    this._show();
  }

  override onLoad(): void {
    this._show();
  }

  override onEnable(): void {
    this.node.on(NodeTouch.start, this._touched, this);
    this.node.on(NodeTouch.move, this._touched, this);
  }

  override onDisable(): void {
    this.node.off(NodeTouch.start, undefined, this);
    this.node.off(NodeTouch.move, undefined, this);
  }

  private _touched(event: TouchEvent): void {
    event.stopPropagation();
    const { node } = this;
    const at = node.convertToNodeSpaceAR(screenToWorld(node, event.getLocation()));
    this.progress = at.x / node.width + node.anchorX;
    node.emit(SliderEvent.slide, this);
  }

  private _show(): void {
    const { node, handle } = this;
    if (handle?.isValid && node) handle.x = (this._progress - node.anchorX) * node.width;
  }
}
