import { moveBy, on } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark, sound, TRIED } from '@/level/kit';
import { Camping, isSliding, Pond, RAFT_DEPTH, slide } from '@/sets/ice';

const HISS_SOUND = 311;

/** 小心地滑2. This fire stays where it is, so the hero has to bring its heat to the ice himself. */
export class map048 extends mapBase {
  nodeCamp = bind(Camping);
  nodeDoorEnd = bind();
  nodeDoorEndFake = bind();
  nodeEgg = bind();
  nodeFire = bind();
  nodePond = bind(Pond);

  /** The ice has begun to melt. */
  private bIce = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    this.nodeDoorEndFake.on(TRIED, () => remark(hero, '门冻住了……'));
    this.nodeFire.on(TRIED, () => remark(hero, '这次搬不动了'));
    this.nodeEgg.on(TRIED, () => remark(this.nodeEgg, '烤一烤，红又烫'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.iceGroud]]: this.onMsgIceGroud });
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
