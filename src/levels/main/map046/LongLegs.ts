import { Component, type Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { figureOf, TRIED, wobble } from '@/level/kit';

/** Height up to which he can be pulled; his bar stays on the screen. */
const HIGHEST = 70;
/** Pixels that he keeps above the hero's head. */
const CLEARANCE = 8;
/** Pixels above his rest within which he hasn't been pulled at all. */
const SLACK = 20;

/** The monster's legs stretch as far as a finger pulls him up. */
export class LongLegs extends Component {
  left: Node = null!;
  right: Node = null!;
  hero: Node = null!;
  onPulled: () => void = () => {};

  private _restY = 0;

  get isPulled(): boolean {
    return this.node.y >= this._restY + SLACK;
  }

  override start(): void {
    this._restY = this.node.y;
    for (const own of ['tui1', 'tui2', 'shadow']) figureOf(this.node)!.setAttachment(own, null);
    registerTouchHandler(this.node, this.onTouchNodeTouchMonster, this);
  }

  onTouchNodeTouchMonster(event: EventTouchEx): void {
    if (event.name === 'moved') this._stretch(event.getDelta().y);
    this.onPulled();
    const isOver = event.name === 'ended' || event.name === 'cancelled';
    if (!isOver || this.isPulled) return;
    wobble(this.node);
    this.node.emit(TRIED);
  }

  private _stretch(by: number): void {
    const { node, hero } = this;
    const isHeroBelow = Math.abs(hero.x - node.x) < node.width / 2 + CLEARANCE;
    const lowest = isHeroBelow ? Math.min(node.y, hero.y + hero.height + CLEARANCE) : this._restY;
    const way = Tools.clampf(node.y + by, lowest, HIGHEST) - node.y;
    node.y += way;
    this.left.height += way;
    this.right.height += way;
  }
}
