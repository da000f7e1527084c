import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, popOut, rattle } from '@/level/kit';

/** 没有下一关了吗？ No door anywhere. What jumps out of the block can tap the title's own words: 下一关. */
export class map015 extends mapBase {
  node1 = bind();
  nodeDoorFalse = bind();
  nodeNextStage = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgWayBack,
    });
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    popOut(block, this.node1, {
      rise: 80,
      done: () => registerTouchHandler(this.nodeNextStage, this.onTouchNextStage, this),
    });
  }

  /** The door that the hero came through is shut. */
  onMsgWayBack(): void {
    rattle(this.nodeDoorFalse);
  }

  onTouchNextStage(event: EventTouchEx): void {
    if (event.isClick()) this.sendMsg(GameMsgStrs[GameMsgIds.end]);
  }
}
