import type { Collider, Contact } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameHero } from '../hero/GameHero';

/** Pixels by which the hero's feet may be higher or lower than the thing's. */
const SAME_FLOOR = 5;

/** A thing that the hero pushes along as fast as he walks. Both nodes stand at their feet. */
export class GamePushForward extends ComponentBase {
  /** Tag of the collider to push at. */
  targetColliderTag = 0;

  override onBeginContact(_contact: Contact, self: Collider, other: Collider): void {
    this._push(self, other);
  }

  override onPreSolve(_contact: Contact, self: Collider, other: Collider): void {
    this._push(self, other);
  }

  private _push(self: Collider, other: Collider): void {
    const hero = this._pusher(self, other);
    if (!hero || Math.abs(hero.node.y - self.node.y) >= SAME_FLOOR) return;
    const side = Math.sign(self.node.x - hero.node.x);
    if (side !== 0) this._slide(self, side * hero.moveSpeed1);
  }

  override onEndContact(_contact: Contact, self: Collider, other: Collider): void {
    if (this._pusher(self, other)) this._slide(self, 0);
  }

  private _pusher(self: Collider, other: Collider): GameHero | null {
    return self.tag === this.targetColliderTag ? other.node.getComponent(GameHero) : null;
  }

  private _slide({ body }: Collider, speed: number): void {
    if (body) body.linearVelocity = { x: speed, y: body.linearVelocity.y };
  }
}
