import { bind, DialogBase, type ReuseList, ScleableButton } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { requestGames } from '../promotion/requestGames';

/** Other games that are worth a try. The list is asked for anew when the player comes back from one. */
export abstract class GamesDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeList = bind();
  /** Stands in for the list until there is something on it. */
  nodeEmpty = bind();

  private _list: ReuseList<JumpEntry> = null!;

  protected abstract _makeList(): ReuseList<JumpEntry>;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._list = this._makeList();
    this.registerListeners({
      MSG_SDK_OPEN_JUMP_RESULT: this.onMsgOpenJumpResult,
      MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: this.onMsgRewardResult,
    });
    requestGames('reward');
  }

  onMsgOpenJumpResult({ type, jumpInfo }: { type?: string; jumpInfo?: JumpEntry[] }): void {
    if (type !== 'reward') return;
    this._list.setDatas(jumpInfo ?? []);
    this.nodeEmpty.active = !jumpInfo?.length;
  }

  onMsgRewardResult({ bSuccessful }: { bSuccessful: boolean }): void {
    if (bSuccessful) this._onGameTried();
  }

  protected _onGameTried(): void {
    requestGames('reward');
  }
}
