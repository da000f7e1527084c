import { Component, type Node } from '@/engine';
import { figureOf } from '@/level/kit';

/** Takes one thing, in its child `pos`. Its looks are the children `empty` and `full`. */
export class HidingPlace extends Component {
  /** Nothing is seen of what it holds. */
  bSwallows = false;
  /** It can't be shut over somebody who stands in it. */
  bLow = false;

  get pos(): Node {
    return this.node.getChildByName('pos')!;
  }

  get hasProp(): boolean {
    return this.pos.children.length > 0;
  }

  holds(thing: Node): boolean {
    return thing.parent === this.pos;
  }

  shut(): void {
    const [thing] = this.pos.children;
    if (!thing || (this.bLow && figureOf(thing))) return;
    this._show(true);
    this.pos.active = !this.bSwallows;
  }

  breakOpen(): void {
    this._show(false);
  }

  private _show(bFull: boolean): void {
    this.node.getChildByName('empty')!.active = !bFull;
    this.node.getChildByName('full')!.active = bFull;
  }
}
