import { Tools } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { GameButton } from './GameButton';

/** An icon in a dialog. It shows one of the games that a strip has asked for. */
export class vJumpOtherGameSingle extends GameButton {
  protected readonly kind = 'list';

  override _getResourceName(): string {
    return 'node/vJumpOtherGameSingle';
  }

  protected _choose(games: readonly JumpEntry[]): JumpEntry {
    return games[Tools.random(0, games.length - 1)];
  }
}
