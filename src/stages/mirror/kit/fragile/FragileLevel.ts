import { put, scaleTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { onLetGo, remark } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';

/** A level with a `FragileCrate`, which breaks under the hero. */
export abstract class FragileLevel extends mapBase {
  nodeBox = bind(GameBoxFall);
  nodeBoxBad = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { node: crate } = this.nodeBox;
    onLetGo(crate, () => remark(this.nodeRole, '“易碎”……\n撞坏了谁都赔不起'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
    });
  }

  onMsgGameMap1(): void {
    if (mgrGame.isAtBottom(this.nodeRole, this.nodeBox.node)) this.breakUnderHero();
  }

  breakUnderHero(): void {
    this.nodeBox.doBroken();
    remark(this.nodeRole, '真的一踩就碎……');
  }

  onMsgGameBoxFall(): void {
    const { nodeBoxBad: heap } = this;
    heap.x = this.nodeBox.node.x;
    heap.active = true;
    heap.children[0].runAction(seq(put({ scale: 0 }), scaleTo(0.1, 1)));
  }
}
