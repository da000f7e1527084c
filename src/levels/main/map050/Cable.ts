import { Component, color, Graphics, screenToWorld } from '@/engine';
import { sceneOf } from '@/level/scene/sceneOf';

/** Pixels by which it sags. */
const SAG = 130;

/** Leads from its node to the scene's stop button, wherever the frame has put that. */
export class Cable extends Component {
  private _end = { x: 0, y: 0 };

  override lateUpdate(): void {
    const { node } = this;
    const button = sceneOf(node).nodeBtnStop;
    const { x, y } = node.convertToNodeSpaceAR(screenToWorld(node, button.worldPosition));
    if (x === this._end.x && y === this._end.y) return;
    this._end = { x, y };
    const pen = node.getComponent(Graphics)!;
    pen.clear();
    pen.lineWidth = 5;
    pen.strokeColor = color('#f0524f');
    pen.moveTo(0, 0);
    pen.bezierCurveTo(0, SAG, x, y - 1.6 * SAG, x, y);
    pen.stroke();
  }
}
