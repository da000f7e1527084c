import type { Node } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, popOutTo, puff, remark, startOver, wobble } from '@/level/kit';
import { growTree, onPulledOut, sprout } from '@/sets/treeLift';

/** Pixels by which the tree lifts its ground at most: flush with the ledge. */
const LIFT = 190;

/** 拔苗助长 Nobody grows faster for being pulled: the seedling dies. The tree, though, brings the ground up with it. */
export class map027 extends mapBase {
  node1 = bind();
  node2 = bind();
  nodeFlower2 = bind();
  nodeGroud = bind();
  nodeTarget = bind();
  nodeTarget1 = bind();
  nodeTree = bind();

  /** Bumps of the block. */
  private _count = 0;
  private _bFlowerDead = false;
  private _groundY = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._groundY = this.nodeGroud.y;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    this._count++;
    if (this._count === 1) this._fly(block, this.node1, () => this.upFlower());
    if (this._count !== 2) return;
    const { x, y } = block.worldPosition;
    puff(block, { x, y: y + block.height / 2 - 20 });
    this._fly(block, this.node2, () => this.doGrowOrNot());
  }

  private _fly(block: Node, item: Node, arrived: () => void): void {
    const done = () => {
      item.active = false;
      arrived();
    };
    popOutTo(block, item, this.nodeTarget, { above: 80, shrink: 0.5, done });
  }

  upFlower(): void {
    const { nodeFlower2, nodeTarget } = this;
    const pulled = () => {
      this._bFlowerDead = true;
      remark(this.nodeRole, startOver('越拔越糟……\n重来吧！'));
    };
    sprout(nodeFlower2, nodeTarget, () => onPulledOut(nodeFlower2, pulled));
  }

  doGrowOrNot(): void {
    const { nodeFlower2, nodeTarget, nodeTarget1, nodeTree } = this;
    nodeTarget1.active = true;
    if (this._bFlowerDead) return;
    const touchable = () => registerTouchHandler(nodeTree, this.onTouchTree, this);
    growTree(nodeTree, nodeFlower2, nodeTarget, touchable);
  }

  onTouchTree(event: EventTouchEx): void {
    const { nodeGroud, nodeTree, _groundY } = this;
    if (event.isClick()) wobble(nodeTree);
    if (event.name !== 'moved') return;
    const y = Tools.clampf(nodeGroud.y + event.getDeltaY(), _groundY, _groundY + LIFT);
    nodeTree.y += y - nodeGroud.y;
    nodeGroud.y = y;
  }
}
