import { Component, type Node } from '@/engine';
import { GameTouchWord } from './GameTouchWord';

/** Pixels that a character takes on a tile. */
export const CELL = 76;
/** Share of the way that a tile moves up in a second. */
const PACE = 14;

/** Keeps the placed tiles, its children, side by side from its left edge on, and closes the gaps between them. */
export class SentenceRow extends Component {
  tileScale = 1;

  append(tile: Node): void {
    tile.parent = this.node;
    tile.setPosition(this._placeOf(tile), 0);
  }

  override update(dt: number): void {
    for (const tile of this.node.children) {
      tile.x += (this._placeOf(tile) - tile.x) * Math.min(1, PACE * dt);
    }
  }

  private _placeOf(tile: Node): number {
    let cells = countOf(tile) / 2;
    for (const before of this.node.children) {
      if (before === tile) break;
      cells += countOf(before);
    }
    return cells * CELL * this.tileScale - this.node.width / 2;
  }
}

const countOf = (tile: Node) => tile.getComponent(GameTouchWord)!.wordCount;
