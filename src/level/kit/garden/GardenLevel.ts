import { fadeOut, hide, type Node, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { puff } from '@/level/motion/puff';
import { changeLook, popOut, popOutTo } from '../blocks/popOut';
import { growOut } from './growOut';

/** A level with a bed of earth. Its block gives a seed, then fertilizer, which fly there, and at last a watering can. */
export abstract class GardenLevel extends mapBase {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeFlower1 = bind();
  nodeFlower2 = bind();
  nodeTarget = bind();

  /** Bumps of the block. */
  _count = 0;

  /** The seed is in the earth. */
  abstract _onSown(): void;
  abstract _onFertilized(): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const { node1, node2, nodeTarget } = this;
    const block = payload!.selfCollider!.node;
    this._count++;
    changeLook(block);
    if (this._count <= 3) puff(block, block.worldPosition);
    if (this._count === 1) popOutTo(block, node1, nodeTarget, { done: () => this._onSown() });
    if (this._count === 2) popOutTo(block, node2, nodeTarget, { done: () => this._onFertilized() });
    if (this._count === 3) this._giveCan(block);
  }

  _giveCan(block: Node): void {
    popOut(block, this.node3);
    this.node3.getComponent(GameWaterMaker1)!.bOpend = true;
  }

  _growFlower1(done?: () => void): void {
    growOut(this.nodeFlower1, this.nodeTarget, 0.3, done);
  }

  /** In the place of the first. */
  _growFlower2(done?: () => void): void {
    this.nodeFlower1.runAction(seq(fadeOut(0.2), hide()));
    growOut(this.nodeFlower2, this.nodeTarget, 0.4, done);
  }
}
