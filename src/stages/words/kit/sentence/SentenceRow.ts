import { Component, type Node, type Vec2 } from '@/engine';
import { GameTouchWord } from './GameTouchWord';

/** Pixels that a character takes on a tile. */
export const CELL = 76;
/** Share of the way that a tile moves up in a second. */
const PACE = 14;

/** Pixels from one line to the next, for tiles of full size. */
const LINE = 88;

/** Keeps the placed tiles, its children, side by side from its left edge on, and closes the gaps between them. */
export class SentenceRow extends Component {
  tileScale = 1;

  /** Characters that stand side by side. */
  private _perLine = Infinity;

  /** So many others stand before it. */
  insert(tile: Node, index: number): void {
    tile.parent = this.node;
    tile.setSiblingIndex(index);
    tile.position = this._placeOf(tile);
  }

  /** The sentence goes to the middle of that place, and breaks into lines of at most so many pixels. */
  settleAt({ x, y }: Vec2, width: number): void {
    const tiles = this.node.children.map((tile) => ({ tile, from: tile.worldPosition }));
    const cell = CELL * this.tileScale;
    this._perLine = Math.floor(width / cell);
    const places = tiles.map(({ tile }) => this._placeOf(tile));
    const ends = places.map((place, i) => place.x + (countOf(tiles[i].tile) * cell) / 2);
    this.node.width = Math.max(...ends) + this.node.width / 2;
    this.node.setPosition(x, y - Math.min(...places.map((place) => place.y)) / 2);
    for (const { tile, from } of tiles) tile.worldPosition = from;
  }

  override update(dt: number): void {
    const share = Math.min(1, PACE * dt);
    for (const tile of this.node.children) {
      const { x, y } = this._placeOf(tile);
      tile.setPosition(tile.x + (x - tile.x) * share, tile.y + (y - tile.y) * share);
    }
  }

  private _placeOf(tile: Node): Vec2 {
    let [line, cells] = [0, 0];
    for (const each of this.node.children) {
      const count = countOf(each);
      if (cells + count > this._perLine) [line, cells] = [line + 1, 0];
      cells += count;
      if (each === tile) break;
    }
    const x = (cells - countOf(tile) / 2) * CELL * this.tileScale - this.node.width / 2;
    return { x, y: -line * LINE * this.tileScale };
  }
}

const countOf = (tile: Node) => tile.getComponent(GameTouchWord)!.wordCount;
