import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

/** 密码是？ The heart suggests 520; the coins in the blocks know better. */
export class map006 extends mapBase {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.passwordDialog]]: this.onMsgAsked });
  }

  /** He waits at the door; running past it he would be asked again on his way back. */
  onMsgAsked(): void {
    this.controls.releaseAll();
  }
}
