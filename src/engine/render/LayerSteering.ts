import { Matrix } from 'pixi.js';
import { cameraOf, cameras, writeWay } from '../draw/cameraSpace';
import { ScreenFixed } from '../draw/ScreenFixed';
import type { Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { type NodeView, viewOf } from './NodeView';

const wanted = new Matrix();
const parent = new Matrix();
const way: Vec2 = { x: 0, y: 0 };

/** Places the layers that cameras look at, and what inside them stands still on the screen. */
export class LayerSteering {
  private _steered = new Map<NodeView, Matrix>();
  private _seen = new Set<NodeView>();

  /** True when something has moved on the screen. */
  step(): boolean {
    let moved = false;
    this._seen.clear();
    for (const { layer } of cameras) if (layer) moved = this._steer(layer) || moved;
    for (const node of ScreenFixed.nodes) moved = this._steer(node) || moved;
    for (const view of this._steered.keys()) {
      if (this._seen.has(view)) continue;
      this._steered.delete(view);
      if (viewOf(view.node) === view) view.release();
      moved = true;
    }
    return moved;
  }

  private _steer(node: Node): boolean {
    const view = viewOf(node);
    if (!view) return false;
    this._seen.add(view);
    writeDrawn(node, wanted);
    writeDrawn(node.parent, parent);
    // What stands in something squeezed to nothing isn't seen anyway.
    if (parent.a * parent.d === parent.b * parent.c) return false;
    wanted.prepend(parent.invert());
    const last = this._steered.get(view);
    if (last?.equals(wanted)) return false;
    if (last) last.copyFrom(wanted);
    else this._steered.set(view, wanted.clone());
    view.steer(wanted);
    return true;
  }
}

/** Where a node is drawn, seen from the unmoved world; y goes down. */
function writeDrawn(node: Node | null, out: Matrix): void {
  out.identity();
  if (!node) return;
  const { a, b, c, d, tx, ty } = node.worldTransform;
  out.set(a, -b, -c, d, tx, -ty);
  const seenBy = cameraOf(node);
  if (!seenBy) return;
  writeWay(seenBy, way);
  out.translate(-way.x, way.y);
}
