import { ComponentBase, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

/** Sends a message when the player taps its node. */
export class TapMsg extends ComponentBase {
  msgId: GameMsgIds = GameMsgIds.map1;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, (event) => {
      if (event.isClick()) this.sendMsg<string>(GameMsgStrs[this.msgId]);
    });
  }
}
