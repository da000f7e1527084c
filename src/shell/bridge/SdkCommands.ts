import { Const } from '@/framework';
import { SdkStatistics } from './SdkStatistics';

/** What the patch updater of native builds has found out about this build. */
interface PatchInfo {
  P_ID?: string | number;
  CHANNEL?: string;
  GIT_HASH?: string;
}

const patchInfo = () => (globalThis as { PATCH_INFO?: PatchInfo }).PATCH_INFO ?? {};

/** Everything that the game asks of the SDK. Most of it may stay unanswered, so nobody waits. */
export class SdkCommands extends SdkStatistics {
  /** The player's id with the SDK. */
  static uuid = '0';

  static requestBaseChannelInfo(): void {
    this._send('/c/getBaseChannelInfo');
  }

  static setVersion(): void {
    const { P_ID = '', CHANNEL = '', GIT_HASH = '' } = patchInfo();
    this._send('/c/setVersion', { patchPid: P_ID, patchChannel: CHANNEL, patchHash: GIT_HASH });
  }

  // --- ads

  /** False when nobody can show ads. */
  static openAdv(advId: string | number, userData = '{}', tag = ''): boolean {
    return this._send('/c/openAdv', { advId, userData, tag });
  }

  static closeAdv(advId: string | number): void {
    this._send('/c/closeAdv', { advId });
  }

  static clickNativeAdv(
    advId: string | number,
    userData: unknown,
    tag: string,
    nativeType: number,
  ): void {
    this._send('/c/clickNativeAdv', { advId, userData, tag, nativeType });
  }

  /** Shows a strip of other games. Place and size are fractions of the screen. */
  static openGrid(
    x: number,
    y: number,
    name: string,
    kind: 'list' | 'table' | 'single',
    width?: number,
    height?: number,
  ): void {
    this._send('/c/openGridAd', { x, y, name, type: kind, width, height });
  }

  static closeGridAd(kind: 'list' | 'table' | 'single'): void {
    this._send('/c/closeGridAd', { type: kind });
  }

  // --- other games

  static openJump(gameId: string, type: string): void {
    this._send('/c/openJump', { gameId, type });
  }

  static jumpOtherGame(index: number | string, type: string): void {
    this._send('/c/jumpOtherGame', { index, type });
  }

  static openMoreWonderful(): void {
    this._send('/c/openRecommendation');
  }

  static openCrossRecommend(x: number, y: number, z: number): void {
    this._send('/c/openRecommendation', { x, y, z });
  }

  static closeCrossRecommend(): void {
    this._send('/c/closeRecommendation');
  }

  // --- sharing and the player's favourites

  static openShare(content = '', userData = '{}'): void {
    this._send('/c/openShare', { content, userData });
  }

  static recordGameVideo(
    action: 'start' | 'pause' | 'resume' | 'stop',
    isRecordVoice = true,
    durationTime = 120,
    clipTime = 0,
  ): void {
    this._send('/c/recorderGameVideo', { action, isRecordVoice, durationTime, clipTime });
  }

  static shareGameVideo(title = '', content = '', imagePath?: string, userData = '{}'): void {
    this._send('/c/shareGameVideo', { title, content, imagePath, userData });
  }

  static addGameToMyFavorite(typeId: number, content: string, userData = '{}'): void {
    this._send('/c/addGameToMyFavorite', { typeId, content, userData });
  }

  static installShortcut(userData = '{}'): void {
    this._send('/c/installShortcut', { userData });
  }

  static getShortcutState(userData = '{}'): void {
    this._send('/c/getShortcutState', { userData });
  }

  static followOfficialAccount(): void {
    this._send('/c/followOfficialAccount', { userData: {} });
  }

  static getFollowOfficialAccountState(): void {
    this._send('/c/getFollowOfficialAccountState', { userData: {} });
  }

  static openInviteComment(): void {
    this._send('/c/openInviteComment', {});
  }

  // --- the player's data

  /** Answered by `MSG_SDK_RECORD_GET`, where the SDK keeps records at all. */
  static getServerRecord(): void {
    this._send('/c/getUserData', { userData: '{}' });
  }

  static saveServerRecord(text: string): void {
    this._send('/c/saveUserData', { userData: text });
  }

  static useCdk(code: string): void {
    const { cdkChannelId } = Const;
    this._send('/c/useCdkey', { userId: this.uuid, cdkStr: code, channelId: cdkChannelId });
  }

  static getUserNumInRank(rankIds: number[]): void {
    this._send('/c/getUserNumInRank', { rankIds });
  }

  static getUserInfoByIdInRank(rankId: number, uid: string): void {
    this._send('/c/getUserInfoByIdInRank', { uid, rankId });
  }

  static getUserInfoListByRankId(rankId: number, rangeIds: number[]): void {
    this._send('/c/getUserInfoListByRankId', { rankId, rangeIds });
  }

  static reportUserInfoInRank(rankId: number, userInfo: object): void {
    this._send('/c/reportUserInfoInRank', { rankId, userInfo });
  }

  // --- device

  static phoneVibrate(type: string, intensity = 'medium', userData = '{}'): void {
    this._send('/c/phoneVibrate', { type, intensity, userData });
  }

  /** The SDK's own page about privacy. */
  static openAdvancedSetting(): void {
    this._send('/c/openAdvancedSetting', {});
  }

  static thirdExitGame(): void {
    this._send('/c/exitGame');
  }
}
