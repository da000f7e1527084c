import { Affine, Rect, type Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import type { Camera } from './Camera';
import { ScreenFixed } from './ScreenFixed';

/** All cameras that are switched on. */
export const cameras = new Set<Camera>();

const view = new Affine();

/** From world space to what the screen shows of this camera's layer. */
export function writeView(camera: Camera, out: Affine): void {
  const home = camera.node.parent?.worldTransform;
  const { x, y } = camera.node;
  const { zoom } = camera;
  const homeX = home?.tx ?? 0;
  const homeY = home?.ty ?? 0;
  const shiftX = home ? home.a * x + home.c * y : x;
  const shiftY = home ? home.b * x + home.d * y : y;
  out.a = zoom;
  out.b = 0;
  out.c = 0;
  out.d = zoom;
  out.tx = homeX - zoom * (homeX + shiftX);
  out.ty = homeY - zoom * (homeY + shiftY);
}

/** The world point of this node's layer that the player sees at a point of the screen. */
export function screenToWorld(node: Node, point: Vec2): Vec2 {
  const camera = cameraOf(node);
  if (!camera) return { x: point.x, y: point.y };
  writeView(camera, view);
  return view.applyInverse(point.x, point.y);
}

/** Where on the screen the player sees a world point of this node's layer. */
export function worldToScreen(node: Node, point: Vec2): Vec2 {
  const camera = cameraOf(node);
  if (!camera) return { x: point.x, y: point.y };
  writeView(camera, view);
  return view.apply(point.x, point.y);
}

/** Upright box around a node's own rectangle, where the player sees it. */
export function screenBoxOf(node: Node): Rect {
  const { x, y, xMax, yMax } = node.getOwnBoxToWorld();
  const from = worldToScreen(node, { x, y });
  const to = worldToScreen(node, { x: xMax, y: yMax });
  return new Rect(from.x, from.y, to.x - from.x, to.y - from.y);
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
