import { Component, type Node, Rect, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { animate, boxOf, Draggable, dragAndDrop, figureOf, puff } from '@/level/kit';

/** Pixels of a string that hangs free; from the feet of its holder to the knot. */
const STRING = 96;
const ABOVE = { x: 14, y: 136 };
/** Share of the way to its place that it makes in a second. */
const EAGERNESS = 12;
/** px/s at which a loose one rises, and the height at which it is gone. */
const DRIFT = { speed: 70, top: 800 };

export const TORN_OFF = 'tornOff';

/** A balloon on its string. Torn off, it ties itself to the hero when the string touches him; a tap bursts it. */
export class Tether extends Component {
  hero: Node = null!;
  holder: Node | null = null;
  /** Where the pump keeps it. */
  heldAt: Vec2 | null = null;
  /** 0 limp, 1 half, 2 full. */
  _DqCount = 0;
  onConnect: () => void = () => {};
  onBurst: () => void = () => {};

  private _drag: Draggable = null!;
  private _string: Node = null!;
  /** A string that was torn off him has to leave him before it catches him again. */
  private _bOnHero = false;

  override onLoad(): void {
    this._string = this.node.find('string')!;
    this._drag = dragAndDrop(this.node, {
      threshold: 10,
      miss: 'stay',
      onTap: () => this.burst(),
      onStart: () => this._tearOff(),
    });
  }

  /** Its middle, in its parent. */
  get middle(): Vec2 {
    return { x: this.node.x, y: this.node.y + 36 + 16 * this._DqCount };
  }

  /** A full one is out of the player's hands. */
  inflate(): void {
    this._DqCount++;
    if (this._DqCount === 1) {
      animate(this.node, 'p0102', 'idle02');
      return;
    }
    animate(this.node, 'p0203', 'idle03');
    this.node.removeComponent(Draggable);
  }

  burst(): void {
    if (!this.isValid) return;
    const { node } = this;
    puff(node, node.parent!.convertToWorldSpaceAR(this.middle));
    this.holder = null;
    node.destroy();
    this.onBurst();
  }

  override lateUpdate(dt: number): void {
    const { node, holder } = this;
    if (holder) this._follow(this.heldAt ?? { x: holder.x + ABOVE.x, y: holder.y + ABOVE.y }, dt);
    else this._roam(dt);
    this._drawString();
    if (node.y > DRIFT.top || holder?.isValid === false) node.destroy();
  }

  private _tearOff(): void {
    this._bOnHero = this.holder === this.hero;
    this.holder?.emit(TORN_OFF);
    this.holder = this.heldAt = null;
  }

  private _follow({ x, y }: Vec2, dt: number): void {
    const { node } = this;
    const share = 1 - Math.exp(-EAGERNESS * dt);
    node.setPosition(node.x + (x - node.x) * share, node.y + (y - node.y) * share);
  }

  private _roam(dt: number): void {
    if (!this._drag.isCarried) this.node.y += DRIFT.speed * dt;
    const { x, y } = this.node.worldPosition;
    const bWasOnHero = this._bOnHero;
    this._bOnHero = new Rect(x - 10, y - STRING, 20, STRING + 40).intersects(boxOf(this.hero));
    if (!this._bOnHero || bWasOnHero) return;
    this._drag.release();
    this.holder = this.hero;
    this.onConnect();
  }

  private _drawString(): void {
    const { node, holder, _string: string } = this;
    const hand = holder?.isValid && figureOf(holder)!.getAttachedNode('chegngan1');
    const end = hand ? node.convertToNodeSpaceAR(hand.worldPosition) : { x: 0, y: -STRING };
    string.height = Math.hypot(end.x, end.y);
    string.angle = Tools.angle(0, 0, end.x, end.y) + 90;
  }
}
