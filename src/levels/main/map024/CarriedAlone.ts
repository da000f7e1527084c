import { type Collider, Component, type Contact, type Node } from '@/engine';
import { Tools } from '@/framework';
import { GameDragBody } from '@/level/components/GameDragBody';
import { isHero } from '@/level/hero/isHero';

/** Pixels by which two things may overlap without one having to go on top. */
const BRUSH = 10;

/**
 * The finger moves this thing and nobody else: who or what was on it stays behind, and where it is let go in others, it
 * goes on top.
 */
export class CarriedAlone extends Component {
  private _bCarried = false;

  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    this._letPass(contact, other);
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    this._letPass(contact, other);
  }

  private _letPass(contact: Contact, other: Collider): void {
    const bMovable = isHero(other) || !!other.node.getComponent(CarriedAlone);
    if (this._bCarried && bMovable) contact.disabled = true;
  }

  override update(): void {
    const wasCarried = this._bCarried;
    this._bCarried = this.node.getComponent(GameDragBody)!._bDraged;
    if (wasCarried && !this._bCarried) this._goOnTop();
  }

  private _goOnTop(): void {
    const { node } = this;
    const others = node.parent!.children.filter(
      (other) => other !== node && other.getComponent(CarriedAlone),
    );
    for (const other of others.sort((a, b) => a.y - b.y)) {
      if (overlaps(node, other)) node.y = other.y + other.height;
    }
  }
}

function overlaps(one: Node, other: Node): boolean {
  const box = Tools.calcNodeBoundingBoxToWorld(one, -BRUSH / 2);
  return box.intersects(Tools.calcNodeBoundingBoxToWorld(other, -BRUSH / 2));
}
