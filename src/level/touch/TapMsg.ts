import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { onTap } from './gestures';

/** Sends a message when the player taps its node. */
export class TapMsg extends ComponentBase {
  msgId: GameMsgIds = GameMsgIds.map1;

  override onLoad(): void {
    super.onLoad();
    onTap(this.node, () => this.sendMsg<string>(GameMsgStrs[this.msgId]));
  }
}
