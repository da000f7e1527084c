import { put, scaleTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { onLetGo, type Remarks, remark } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';

/** A level with a `FragileCrate`, which breaks under the hero. */
export abstract class FragileLevel extends mapBase {
  /** What the hero says, try after try, when a finger would move the crate. */
  protected abstract readonly tried: Remarks;

  nodeBox = bind(GameBoxFall);
  nodeBoxBad = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { node: crate } = this.nodeBox;
    onLetGo(crate, () => this.tried.by(this.nodeRole, undefined, { about: crate }));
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
    remark(this.nodeRole, '真的一踩就碎…');
  }

  onMsgGameBoxFall(): void {
    const { nodeBoxBad: heap } = this;
    heap.x = this.nodeBox.node.x;
    heap.active = true;
    heap.children[0].runAction(seq(put({ scale: 0 }), scaleTo(0.1, 1)));
  }
}
