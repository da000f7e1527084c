import { Const } from '@/framework';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** Lists of other games: for strips and dialogs, for the hub's icon, and for those with rewards. */
export type GameListKind = 'list' | 'single' | 'reward';

/** Answered by `MSG_SDK_OPEN_JUMP_RESULT` with the same kind, where the channel has such games. */
export const requestGames = (kind: GameListKind): void =>
  mgrSdk.openJump(String(Const.gameId), kind);
