import { fadeIn, fadeOut, moveBy, type Node, repeat, seq } from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Timer,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { puff, Speech } from '@/level/kit';

/** 得心应手 First get the heart, then the hand obeys: it carries the hero wherever the finger wants. */
export class map029 extends mapBase {
  nodeBubble = bind(Speech);
  nodeDoorEnd = bind();
  nodeHand = bind();
  nodeHandGlad = bind();
  nodeHandTired = bind();
  nodeHeart = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeHand, this.onTouchTiredHand, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgDragBodyEnd });
  }

  onTouchTiredHand(event: EventTouchEx): void {
    if (event.name !== 'began') return;
    this.nodeHandTired.runAction(repeat(2, seq(moveBy(0.06, -6, 0), moveBy(0.06, 6, 0))));
    this.nodeBubble.say();
  }

  onMsgDragBodyEnd({ node }: { node: Node }): void {
    if (node !== this.nodeHeart) return;
    if (meet(node, this.nodeHand)) this._giveHeart();
    else if (meet(node, this.nodeRole)) this._role.tryToPlayBianHong();
  }

  private _giveHeart(): void {
    const { nodeHand, nodeHandGlad, nodeHandTired, nodeHeart } = this;
    nodeHeart.active = false;
    nodeHandTired.runAction(fadeOut(0.2));
    nodeHandGlad.runAction(fadeIn(0.2));
    this.nodeBubble.say('都听你的！');
    Timer.callLater(2, () => this.nodeBubble.hush(), this);
    puff(nodeHand, nodeHand.worldPosition);
    unregisterTouchHandler(nodeHand);
    nodeHand.addComponent(GameDragBody);
  }
}

const meet = (one: Node, other: Node) =>
  Tools.calcNodeBoundingBoxToWorld(one).intersects(Tools.calcNodeBoundingBoxToWorld(other));
