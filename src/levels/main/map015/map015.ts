import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDrag } from '@/level/components/GameDrag';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, overlaps, popOut, puff, wobble } from '@/level/kit';

/** 没有下一关了吗？ No door anywhere. What jumps out of the block can tap the title's own words: 下一关. */
export class map015 extends mapBase {
  node1 = bind();
  nodeNextStage = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    puff(block, block.worldPosition);
    popOut(block, this.node1, { rise: 80, done: () => this._handOverCursor() });
  }

  private _handOverCursor(): void {
    registerTouchHandler(this.nodeNextStage, this.onTouchNextStage, this);
    this.node1.addComponent(GameDrag);
    registerTouchHandler(this.node1, this.onTouchCursor, this);
  }

  onTouchNextStage(event: EventTouchEx): void {
    if (event.isClick()) this.sendMsg(GameMsgStrs[GameMsgIds.end]);
  }

  /** Let go on the words, it clicks them. */
  onTouchCursor({ name }: EventTouchEx): void {
    if (name === 'began' || name === 'moved') return;
    if (overlaps(this.node1, this.nodeNextStage)) this.sendMsg(GameMsgStrs[GameMsgIds.end]);
    else wobble(this.node1);
  }
}
