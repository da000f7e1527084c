import { backOut, bezierTo, call, delay, type Node, put, scaleTo, seq, type Vec2 } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';

/** Places in the title, and where the numerals pass each other. */
const LEFT = { x: -60, y: 0 };
const RIGHT = { x: 20, y: 0 };
const ABOVE = [
  { x: 0, y: 60 },
  { x: -40, y: 60 },
] as const;
const BELOW = [
  { x: -40, y: -60 },
  { x: 0, y: -60 },
] as const;
const SWAP_TIME = 0.5;

/** 九死一生 Nine deaths to one life. Touch the title, and it is one death to nine lives. */
export class map028 extends mapBase {
  nodeDead1 = bind();
  nodeDead9 = bind();
  nodeLabel1 = bind();
  nodeLabel9 = bind();
  nodeTouch = bind();

  /** The title reads 一死九生. */
  private _bDead1 = false;
  private _bPlaying = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.refresh();
    registerTouchHandler(this.nodeTouch, this.onTouch, this);
  }

  onTouch(event: EventTouchEx): void {
    if (event.name !== 'began' || this._bPlaying) return;
    this._bPlaying = true;
    const { nodeLabel1, nodeLabel9 } = this;
    const [first, second] = this._bDead1 ? [nodeLabel9, nodeLabel1] : [nodeLabel1, nodeLabel9];
    const done = call(() => void (this._bPlaying = false));
    first.runAction(seq(way(ABOVE, LEFT), done));
    second.runAction(way(BELOW, RIGHT));
    this._bDead1 = !this._bDead1;
    this.refresh();
  }

  /** Arms the set that the title names. */
  refresh(): void {
    this.nodeDead9.active = !this._bDead1;
    this.nodeDead1.active = this._bDead1;
    for (const set of [this.nodeDead1, this.nodeDead9]) if (set.active) sprout(set);
  }
}

const way = ([one, two]: readonly Vec2[], end: Vec2) =>
  bezierTo(SWAP_TIME, one.x, one.y, two.x, two.y, end.x, end.y);

/** One after another, from the left. */
function sprout(set: Node): void {
  for (const [i, { children }] of set.children.entries()) {
    const grow = scaleTo(0.25, 1).ease(backOut);
    children[0].runAction(seq(put({ scaleY: 0 }), delay(i * 0.03), grow));
  }
}
