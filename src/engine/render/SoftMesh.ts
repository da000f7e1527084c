import { Mesh, MeshGeometry } from 'pixi.js';
import type { Sprite } from '../draw/Sprite';

/** Cells along each side. */
const CELLS = 8;
/** Share of a side in which the push fades to nothing. */
const BORDER = 0.35;

/** A picture whose middle is pushed aside. Its edge stays, so a part of a larger picture moves without a seam. */
export class SoftMesh extends Mesh<MeshGeometry> {
  constructor() {
    super({ geometry: new MeshGeometry({ topology: 'triangle-list', ...GRID }) });
  }

  bend({ node, push }: Sprite): void {
    const { width, height, anchorX, anchorY } = node;
    const { uvs } = GRID;
    const positions = new Float32Array(uvs.length);
    for (let i = 0; i < uvs.length; i += 2) {
      const share = yielding(uvs[i]!) * yielding(uvs[i + 1]!);
      positions[i] = (uvs[i]! - anchorX) * width + push.x * share;
      positions[i + 1] = (uvs[i + 1]! - 1 + anchorY) * height - push.y * share;
    }
    this.geometry.positions = positions;
  }

  override destroy(): void {
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}

/** How far a point of a side gives way: not at all at its ends, wholly around the middle. */
function yielding(at: number): number {
  const way = Math.min(1, Math.min(at, 1 - at) / BORDER);
  return way * way * (3 - 2 * way);
}

const GRID = makeGrid();

function makeGrid() {
  const uvs: number[] = [];
  const indices: number[] = [];
  for (let row = 0; row <= CELLS; row++) {
    for (let column = 0; column <= CELLS; column++) {
      uvs.push(column / CELLS, row / CELLS);
      if (row === CELLS || column === CELLS) continue;
      const corner = row * (CELLS + 1) + column;
      const below = corner + CELLS + 1;
      indices.push(corner, corner + 1, below, corner + 1, below + 1, below);
    }
  }
  return { uvs: new Float32Array(uvs), indices: new Uint32Array(indices) };
}
