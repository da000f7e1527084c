import { moveTo, type Node, type Vec2 } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameTouchWord } from './GameTouchWord';

/** Pixels that a character takes on a tile. */
export const CELL = 76;
/** Share of the way that a tile moves up in a second. */
const PACE = 14;

/** On the card of a win the sentence stands beside the picture, where the loose words were, and in lines. */
const ON_CARD = { x: 226, y: 12, width: 400 };
/** Pixels from one line to the next, for tiles of full size. */
const LINE = 88;
/** Pixels by which the words before the row then stand above the middle there, and the row below it. */
const LEAD = 46;

/** Keeps the placed tiles, its children, side by side from its left edge on, and closes the gaps between them. */
export class SentenceRow extends ComponentBase {
  tileScale = 1;
  /** Words that stand before it. */
  lead: Node | null = null;

  /** Characters that stand side by side. */
  private _perLine = Infinity;

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({ MSG_WIN_CELEBRATED: this._settleOnCard });
  }

  append(tile: Node): void {
    tile.parent = this.node;
    tile.position = this._placeOf(tile);
  }

  private _settleOnCard(): void {
    const { node, lead } = this;
    const tiles = node.children.map((tile) => ({ tile, from: tile.worldPosition }));
    const cell = CELL * this.tileScale;
    this._perLine = Math.floor(ON_CARD.width / cell);
    const places = tiles.map(({ tile }) => this._placeOf(tile));
    const ends = places.map((place, i) => place.x + (countOf(tiles[i].tile) * cell) / 2);
    node.width = Math.max(...ends) + node.width / 2;
    const middle = ON_CARD.y - Math.min(...places.map(({ y }) => y)) / 2;
    node.setPosition(ON_CARD.x, lead ? middle - LEAD : middle);
    for (const { tile, from } of tiles) tile.worldPosition = from;
    lead?.runAction(moveTo(0.2, ON_CARD.x, ON_CARD.y + LEAD));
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
