import { moveBy, on } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, sound } from '@/level/kit';
import { Camping, isSliding, Pond, RAFT_DEPTH, slide } from '@/sets/ice';

const HISS_SOUND = 311;

/** 小心地滑2. This fire stays where it is, so the hero has to bring its heat to the ice himself. */
export class map048 extends mapBase {
  nodeCamp = bind(Camping);
  nodeDoorEnd = bind();
  nodePond = bind(Pond);

  /** The ice has begun to melt. */
  private bIce = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.iceGroud]]: this.onMsgIceGroud });
  }

  /** Once the ice melts, nobody gets past the door. */
  override update(dt: number): void {
    super.update(dt);
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    if (this.bIce) hero.x = Math.min(hero.x, door.x);
  }

  onMsgIceGroud(): void {
    if (this.bIce || isSliding(this.nodeRole)) return;
    if (this.nodeCamp.bRoleRed) this._melt();
    else cutScene(this, slide(this.nodeRole));
  }

  private _melt(): void {
    this.bIce = true;
    cutScene(
      this,
      sound(HISS_SOUND),
      this.nodePond.thaw(),
      on(this.nodeDoorEnd, moveBy(1, 0, RAFT_DEPTH)),
    );
  }
}
