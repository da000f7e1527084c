import { jumpBy } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, onTap, puff, remark, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SWAP_SOUND = 170;

/** 虽然看不见，但是确实有 Day and night have half of the way each. The box shows one or the other; both are always there. */
export class map518 extends mapBase {
  nodeBird = bind();
  nodeBox = bind();
  nodeWorld1 = bind();
  nodeWorld2 = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeWorld2.opacity = 0;
    onTap(this.nodeBox, () => this._swapWorlds());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _swapWorlds(): void {
    for (const world of [this.nodeWorld1, this.nodeWorld2]) world.opacity = 255 - world.opacity;
    wobble(this.nodeBox);
    mgrSound.play(SWAP_SOUND);
    this.nodeBird.runAction(jumpBy(0.3, 0, 0, 24));
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    puff(block, block.worldPosition);
    remark(this.nodeRole, this.nodeWorld2.opacity > 0 ? '哎哟！' : '哎哟！\n撞到了也不现形？');
  }
}
