import { fadeIn, fadeOut, moveBy, type Node, repeat, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, hush, overlaps, puff, type Saying, Speech, say } from '@/level/kit';

/** Where its words hide nobody on the palm. */
const BESIDE_FINGERS: Saying = { hold: 1.7, at: { x: 66, y: 52 }, toThe: 'right' };

/** 得心应手 First get the heart, then the hand obeys: it carries the hero wherever the finger wants. */
export class map029 extends mapBase {
  nodeBubble = bind(Speech);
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
    if (overlaps(node, this.nodeHand)) this._giveHeart();
    else if (overlaps(node, this.nodeRole)) this._role.tryToPlayBianHong();
  }

  private _giveHeart(): void {
    const { nodeHand, nodeHandGlad, nodeHandTired, nodeHeart } = this;
    nodeHeart.active = false;
    nodeHandTired.runAction(fadeOut(0.2));
    nodeHandGlad.runAction(fadeIn(0.2));
    cutScene(this, hush(this.nodeBubble.node), say(nodeHand, '都听你的！', BESIDE_FINGERS));
    puff(nodeHand, nodeHand.worldPosition);
    unregisterTouchHandler(nodeHand);
    nodeHand.addComponent(GameDragBody);
  }
}
