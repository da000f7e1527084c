import { Rect, type Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import type { Camera } from './Camera';
import { ScreenFixed } from './ScreenFixed';

/** All cameras that are switched on. */
export const cameras = new Set<Camera>();

const way: Vec2 = { x: 0, y: 0 };

/** How far this camera has gone from its home, in world pixels. The screen shows its layer moved back by as much. */
export function writeWay(camera: Camera, out: Vec2): void {
  const { x, y, parent } = camera.node;
  const home = parent?.worldTransform;
  out.x = home ? home.a * x + home.c * y : x;
  out.y = home ? home.b * x + home.d * y : y;
}

/** The world point of this node's layer that the player sees at a point of the screen. */
export function screenToWorld(node: Node, point: Vec2): Vec2 {
  const camera = cameraOf(node);
  if (!camera) return { x: point.x, y: point.y };
  writeWay(camera, way);
  return { x: point.x + way.x, y: point.y + way.y };
}

/** Where on the screen the player sees a world point of this node's layer. */
export function worldToScreen(node: Node, point: Vec2): Vec2 {
  const camera = cameraOf(node);
  if (!camera) return { x: point.x, y: point.y };
  writeWay(camera, way);
  return { x: point.x - way.x, y: point.y - way.y };
}

/** Where the player sees a box of this node's layer; by default the upright one around the node's own rectangle. */
export function screenBoxOf(node: Node, box = node.getOwnBoxToWorld()): Rect {
  const { x, y } = worldToScreen(node, box);
  return new Rect(x, y, box.width, box.height);
}

/** The camera through which a node is seen; null when it stands still on the screen. */
export function cameraOf(node: Node): Camera | null {
  if (cameras.size === 0) return null;
  for (let at: Node | null = node; at; at = at.parent) {
    if (ScreenFixed.nodes.has(at)) return null;
    for (const camera of cameras) if (camera.layer === at) return camera;
  }
  return null;
}
