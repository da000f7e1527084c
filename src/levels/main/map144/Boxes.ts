import { Component, moveTo, type Node, type Vec2 } from '@/engine';
import { dragAndDrop, overlaps } from '@/level/kit';

const SLIDE_TIME = 0.3;

/** A row of boxes, its node's children. Each takes one thing, and two change places when one is dragged onto the other. */
export class Boxes extends Component {
  /** In the order of the prefab, and as they stand now. */
  private _all: Node[] = [];
  private _row: Node[] = [];
  private _homes: Vec2[] = [];
  private readonly _props = new Map<Node, Node>();

  override onLoad(): void {
    this._all = [...this.node.children];
    this._row = [...this._all];
    this._homes = this._all.map(({ x, y }) => ({ x, y }));
    for (const box of this._all) {
      dragAndDrop(box, {
        miss: 'stay',
        onStart: () => box.stopAllActions(),
        onMiss: () => this.swapBox(box, this.under(box) ?? box),
      });
    }
  }

  /** What they hold, from left to right. */
  get props(): Node[] {
    return this._row.flatMap((box) => this._props.get(box) ?? []);
  }

  /** The box that a thing is held over; of two, the later. */
  under(thing: Node): Node | undefined {
    return this._all.filter((box) => box !== thing && overlaps(thing, box)).pop();
  }

  /** From now on the box is this thing's, unless it is another's. */
  reserve(box: Node, prop: Node): boolean {
    if (this._props.has(box)) return false;
    this._props.set(box, prop);
    return true;
  }

  clear(): void {
    this._props.clear();
  }

  swapBox(box: Node, partner: Node): void {
    const [from, to] = [this._row.indexOf(box), this._row.indexOf(partner)];
    this._row[from] = partner;
    this._row[to] = box;
    for (const slot of [from, to]) {
      const { x, y } = this._homes[slot];
      this._row[slot].stopAllActions();
      this._row[slot].runAction(moveTo(SLIDE_TIME, x, y));
    }
  }
}
