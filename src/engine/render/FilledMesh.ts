/*
 * Shows part of a sprite as a mesh of triangles. Each fill turns the outline from fillShape into
 * positions, texture coordinates and indices, which replace those of the fill before.
 */
import { Mesh, MeshGeometry } from 'pixi.js';
import type { Sprite } from '../draw/Sprite';
import { fillShape } from './fillShape';

/** The part of a picture that a bar or a ring shows so far. */
export class FilledMesh extends Mesh<MeshGeometry> {
  constructor() {
    super({ geometry: new MeshGeometry({ topology: 'triangle-list' }) });
  }

  fill(sprite: Sprite): void {
    const { width, height, anchorX, anchorY } = sprite.node;
    const shape = fillShape(sprite);
    const corners = shape.length / 2;
    const positions = new Float32Array(shape.length);
    const uvs = new Float32Array(shape.length);
    for (let i = 0; i < shape.length; i += 2) {
      // Corners are fractions of the node's size: with width 100 and anchorX 0.5, an x of 0.75
      // lands at 25.
      positions[i] = (shape[i]! - anchorX) * width;
      positions[i + 1] = (anchorY - shape[i + 1]!) * height;
      uvs[i] = shape[i]!;
      uvs[i + 1] = 1 - shape[i + 1]!;
    }
    // Triangles fan out from corner 0: four corners give 0 1 2 and 0 2 3, fewer than three give
    // none.
    const indices = new Uint32Array(Math.max(0, corners - 2) * 3);
    for (let i = 0; i < corners - 2; i++) indices.set([0, i + 1, i + 2], i * 3);
    this.geometry.positions = positions;
    this.geometry.uvs = uvs;
    this.geometry.indices = indices;
  }

  override destroy(): void {
    // Taken beforehand, because a destroyed mesh has let go of its geometry.
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}
