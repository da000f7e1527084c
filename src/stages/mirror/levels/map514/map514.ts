import { RigidBody } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { remark } from '@/level/kit';
import { SHORE_X } from '@/sets/seaside';
import { SwimRing } from './SwimRing';

/** px/s at which the hero sinks through the ring: long enough to see what such a ring lacks. */
const SLIPPING = 35;
/** Height of its foot from which the ring has been held to the branch. */
const AT_THE_BRANCH = 150;

/** 荡（不了）秋千 This door won't swing. Burst its balloon, and a swim ring bounces it to the shore in two hops. */
export class map514 extends mapBase {
  nodeDoorEnd = bind(RigidBody);
  nodeRing = bind(SwimRing);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgGameDragBodyEnd });
  }

  /** The finger has let go of the ring. */
  onMsgGameDragBodyEnd(): void {
    if (this.nodeRing.node.y > AT_THE_BRANCH)
      remark(this.nodeRole, '没有绳子，挂不住！\n荡不了就是荡不了~', 2);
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
    remark(hero, '中间是空的！');
  }
}
