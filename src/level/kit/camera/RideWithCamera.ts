import { Component, type Node, NodeEvent, type Vec2 } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';

/**
 * Carries its node along with the camera, body and all: it keeps its place on the screen and is a thing of the level
 * all the same. For a mere picture `ScreenFixed` is enough.
 */
export class RideWithCamera extends Component {
  private _camera: Node = null!;
  private _last: Vec2 = { x: 0, y: 0 };

  override onEnable(): void {
    this._camera = levelOf(this.node).getCameraNode();
    this._camera.on(NodeEvent.positionChanged, this._ride, this);
    this._ride();
  }

  override onDisable(): void {
    this._camera.off(NodeEvent.positionChanged, this._ride, this);
  }

  private _ride(): void {
    const { node, _camera, _last } = this;
    node.setPosition(node.x + _camera.x - _last.x, node.y + _camera.y - _last.y);
    this._last = _camera.position;
  }
}
