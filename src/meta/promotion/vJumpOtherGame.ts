import { type Action, call } from '@/engine';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { GameButton } from './GameButton';
import { requestGames } from './requestGames';

/** The hub's icon of another game. It asks for a new one after every shake. */
export class vJumpOtherGame extends GameButton {
  protected readonly kind = 'single';

  override _getResourceName(): string {
    return 'node/vJumpOtherGame';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    requestGames('single');
  }

  protected override _afterShaking(): Action[] {
    return [call(() => requestGames('single'))];
  }

  protected _choose([first]: readonly JumpEntry[]): JumpEntry {
    return first;
  }
}
