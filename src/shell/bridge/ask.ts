import { getHost } from '@/engine';
import type { JumpEntry } from './ChannelInfo';
import { send } from './wire';

/* Everything that the game asks of the SDK. Most of it may stay unanswered, so nobody waits. */

/** What the patch updater of native builds has found out about this build. */
interface PatchInfo {
  P_ID?: string | number;
  CHANNEL?: string;
  GIT_HASH?: string;
}

const patchInfo = () => (globalThis as { PATCH_INFO?: PatchInfo }).PATCH_INFO ?? {};

export function requestBaseChannelInfo(): void {
  send('/c/getBaseChannelInfo');
}

export function setVersion(): void {
  const { P_ID = '', CHANNEL = '', GIT_HASH = '' } = patchInfo();
  send('/c/setVersion', { patchPid: P_ID, patchChannel: CHANNEL, patchHash: GIT_HASH });
}

// --- ads

/** False when nobody can show ads. */
export function openAdv(advId: string | number, userData = '{}', tag = ''): boolean {
  return send('/c/openAdv', { advId, userData, tag });
}

export function closeAdv(advId: string | number): void {
  send('/c/closeAdv', { advId });
}

export function clickNativeAdv(
  advId: string | number,
  userData: unknown,
  tag: string,
  nativeType: number,
): void {
  send('/c/clickNativeAdv', { advId, userData, tag, nativeType });
}

/** Shows a strip of other games. Place and size are fractions of the screen. */
export function openGrid(
  x: number,
  y: number,
  name: string,
  kind: 'list' | 'table' | 'single',
  width?: number,
  height?: number,
): void {
  send('/c/openGridAd', { x, y, name, type: kind, width, height });
}

export function closeGridAd(kind: 'list' | 'table' | 'single'): void {
  send('/c/closeGridAd', { type: kind });
}

// --- other games

export function openJump(gameId: string, type: string): void {
  send('/c/openJump', { gameId, type });
}

/** An entry without an index can't be opened. */
export function jumpOtherGame(index: JumpEntry['index'], type: string): void {
  if ((index ?? '') !== '') send('/c/jumpOtherGame', { index, type });
}

export function openMoreWonderful(): void {
  send('/c/openRecommendation');
}

export function openCrossRecommend(x: number, y: number, z: number): void {
  send('/c/openRecommendation', { x, y, z });
}

export function closeCrossRecommend(): void {
  send('/c/closeRecommendation');
}

// --- sharing and the player's favourites

export function openShare(content = '', userData = '{}'): void {
  send('/c/openShare', { content, userData });
}

export function recordGameVideo(
  action: 'start' | 'pause' | 'resume' | 'stop',
  isRecordVoice = true,
  durationTime = 120,
  clipTime = 0,
): void {
  getHost().log('log', 'mgrsdk recordGameVidoe', action);
  send('/c/recorderGameVideo', { action, isRecordVoice, durationTime, clipTime });
}

export function shareGameVideo(
  title = '',
  content = '',
  imagePath?: string,
  userData = '{}',
): void {
  send('/c/shareGameVideo', { title, content, imagePath, userData });
}

export function addGameToMyFavorite(typeId: number, content: string, userData = '{}'): void {
  send('/c/addGameToMyFavorite', { typeId, content, userData });
}

export function installShortcut(userData = '{}'): void {
  send('/c/installShortcut', { userData });
}

export function getShortcutState(userData = '{}'): void {
  send('/c/getShortcutState', { userData });
}

export function followOfficialAccount(): void {
  send('/c/followOfficialAccount', { userData: {} });
}

export function getFollowOfficialAccountState(): void {
  send('/c/getFollowOfficialAccountState', { userData: {} });
}

export function openInviteComment(): void {
  send('/c/openInviteComment', {});
}

// --- the player's data

/** Answered by `MSG_SDK_RECORD_GET`, where the SDK keeps records at all. */
export function getServerRecord(): void {
  send('/c/getUserData', { userData: '{}' });
}

export function saveServerRecord(text: string): void {
  send('/c/saveUserData', { userData: text });
}

export function getUserNumInRank(rankIds: number[]): void {
  send('/c/getUserNumInRank', { rankIds });
}

export function getUserInfoByIdInRank(rankId: number, uid: string): void {
  send('/c/getUserInfoByIdInRank', { uid, rankId });
}

export function getUserInfoListByRankId(rankId: number, rangeIds: number[]): void {
  send('/c/getUserInfoListByRankId', { rankId, rangeIds });
}

export function reportUserInfoInRank(rankId: number, userInfo: object): void {
  send('/c/reportUserInfoInRank', { rankId, userInfo });
}

// --- device

export function phoneVibrate(type: string, intensity = 'medium', userData = '{}'): void {
  send('/c/phoneVibrate', { type, intensity, userData });
}

/** The SDK's own page about privacy. */
export function openAdvancedSetting(): void {
  send('/c/openAdvancedSetting', {});
}

export function thirdExitGame(): void {
  send('/c/exitGame');
}
