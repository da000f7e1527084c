import { RigidBody } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { remark, TRIED } from '@/level/kit';
import { SHORE_X } from '@/sets/seaside';
import { SwimRing } from './SwimRing';

/** px/s at which the hero sinks through the ring: long enough to see what such a ring lacks. */
const SLIPPING = 35;
const SAYS = { pushed: '我晕秋千，不荡！\n蹦床还差不多~', hole: '中间是空的！' };

/** 荡（不了）秋千 This door won't swing. Burst its balloon, and a swim ring bounces it to the shore in two hops. */
export class map514 extends mapBase {
  nodeBubble = bind();
  nodeDoorEnd = bind(RigidBody);
  nodeRing = bind(SwimRing);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeDoorEnd.node.on(TRIED, () => remark(this.nodeBubble, SAYS.pushed, 2.2));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { nodeRing: ring, nodeRole: hero } = this;
    ring.tryBounce(this.nodeDoorEnd);
    if (hero.x > SHORE_X && ring.isMetBy(this._role._body)) this._slipThrough();
  }

  private _slipThrough(): void {
    const { nodeRing: ring, nodeRole: hero } = this;
    this.disableRoleMove();
    this._role.setSpeed({ x: 4 * (ring.node.x - hero.x), y: -SLIPPING });
    remark(hero, SAYS.hole);
  }
}
