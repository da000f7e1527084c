import { getHost } from '@/engine';
import { Const, FOLLOW_STATE, type Messages, MsgHandler } from '@/framework';
import { above } from '../above';
import { mgrCop } from '../tables/mgrCop';
import { type BaseChannelInfo, type ChannelInfo, NO_BASE_CHANNEL_INFO } from './ChannelInfo';
import { statisCommonEvent } from './report';
import type { FollowStateResult, PayResult, RecorderResult, SdkResult } from './sdkMessages';
import { told } from './told';

interface UserInfoResult extends SdkResult {
  userInfo?: { avatarUrl?: string; nickName?: string };
}

type SettingName = (typeof SETTINGS)[number];

/** Members of the channel's information that become settings of the same name. */
const SETTINGS = [
  'sdcardPath',
  'packageVersion',
  'copChannelId',
  'qvsdkVersion',
  'cdkChannelId',
] as const;

/* Each answer of the SDK becomes one message. A handler bears the name of the command that it handles. */

const bus = new MsgHandler();

// --- the channel

export function sdkback_getBaseChannelInfoResult(data: Partial<BaseChannelInfo>): void {
  if (!Object.keys(data).length) return;
  const known = Object.keys(NO_BASE_CHANNEL_INFO) as (keyof BaseChannelInfo)[];
  const given = known.filter((key) => data[key]).map((key) => [key, data[key]]);
  const baseChannelInfo = { ...NO_BASE_CHANNEL_INFO, ...Object.fromEntries(given) };
  told.baseChannelInfo = baseChannelInfo;
  bus.sendMsg('MSG_SDK_BASE_CHANNEL_INFO_CHANGED', { baseChannelInfo });
}

export function sdkback_channelInfoResult(info: ChannelInfo): void {
  log('mgrSdk:  copInfo', info.copInfo);
  told.channelInfo = info;
  mgrCop.onReceiveSdkCop(info.copInfo);
  bus.sendMsg('MSG_SDK_CHANNEL_INFO', info);
  for (const name of SETTINGS) takeSetting(name, info[name]);
  if (info.uuid) {
    told.uuid = info.uuid;
    above.player.setUid(info.uuid);
  }
  bus.sendMsg('MSG_SDK_CHANNEL_INFO_RESULT');
}

function takeSetting(name: SettingName, value: string | undefined): void {
  if (value !== undefined) Const[name] = value;
}

export function sdkback_copInfoResult({ copInfo }: ChannelInfo): void {
  mgrCop.onReceiveSdkCop(copInfo);
}

// --- ads

export const sdkback_openAdvResult = passOn('MSG_SDK_OPEN_ADV_RESULT');
export const sdkback_closeAdvResult = passOn('MSG_SDK_ADV_CLOSE_RESULT');
export const sdkback_advValidCountResult = passOn('MSG_SDK_ADV_VALID_COUNT');
export const sdkback_openNativeAdvResult = passOn('MSG_SDK_OPEN_NATIVE_ADV_RESULT');
export const sdkback_clickNativeAdvResult = passOn('MSG_SDK_CLICK_NATIVE_ADV_RESULT');
export const sdkback_closeNativeAdvResult = passOn('MSG_SDK_CLOSE_NATIVE_ADV_RESULT');

export function sdkback_openJumpResult(data: Messages['MSG_SDK_OPEN_JUMP_RESULT']): void {
  if (isSuccess(data)) bus.sendMsg('MSG_SDK_OPEN_JUMP_RESULT', data);
  else log('激励互推数据请求失败!');
}

export const sdkback_jumpOtherGameResult = report(
  'MSG_SDK_JUMP_OTHER_GAME_RESULT',
  '跳转其他游戏成功!',
  '跳转其他游戏失败!',
);
export const sdkback_jumpOtherGameRewardResult = report(
  'MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT',
  '激励互推跳转成功!',
  '激励互推跳转失败!',
);

// --- sharing and favourites

export const sdkback_shareResult = report('MSG_SDK_SHARE_RESULT');
export const sdkback_appShareResult = report('MSG_SDK_APP_SHARE_RESULT');
export const sdkback_installShortcutResult = report('MSG_SDK_INSTALL_SHORTCUT_RESULT');
export const sdkback_getShortcutStateResult = report('MSG_SDK_GET_SHORTCUT_STATE_RESULT');
export const sdkback_shareGameVideoResult = report(
  'MSG_SDK_SHARE_VIDEO_RESULT',
  '录屏分享成功!',
  '录屏分享失败!',
);

/** Codes 1 to 4 say that the recording has started, paused, gone on or ended. */
export function sdkback_recorderGameVideoResult(data: RecorderResult): void {
  const bSuccessful = data.code! >= 1 && data.code! <= 4;
  const step = ['', '', 'pause', 'resume', 'stop'][data.code!] ?? '';
  log(`视频录制动作${bSuccessful ? '成功' : '失败'}${step}:${data.action}`);
  bus.sendMsg('MSG_SDK_RECORD_GAME_VIDEO_RESULT', { ...data, bSuccessful });
}

export function sdkback_followOfficialAccountResult(data: SdkResult): void {
  const bFollowed = isSuccess(data);
  if (bFollowed) {
    told.followState = FOLLOW_STATE.FOLLOWED;
    bus.sendMsg('FOLLOW_OFFICIAL_ACCOUNT_SUC', data);
  } else above.tip.showMsgTip('没有关注成功哦，请重新关注');
  statisCommonEvent(27002, '关注奖励', bFollowed ? '1' : '0');
}

export function sdkback_getFollowOfficialAccountStateResult(data: FollowStateResult): void {
  if (!isSuccess(data)) return;
  told.followState = data.followState ?? told.followState;
  bus.sendMsg('GET_FOLLOW_OFFICIAL_ACCOUNT_STATE_SUC', data);
}

// --- the player

export function sdkback_payResult(data: PayResult): void {
  if (data.msg) above.tip.showMsgTip(data.msg);
  bus.sendMsg('MSG_SDK_PAY_RESULT', { ...data, bSuccessful: isSuccess(data) });
}

export function sdkback_userIsLoginResult(data: SdkResult): void {
  const bLogin = isSuccess(data);
  log(bLogin ? '登录查询: 已登录' : '登录查询: 未登录');
  bus.sendMsg('MSG_SDK_USER_IS_LOGIN_RESULT', { bLogin });
}

export const sdkback_loginOutResult = report(
  'MSG_SDK_USER_LOGIN_OUT_RESULT',
  '登出成功',
  '登出失败',
);

export function sdkback_getUserInfoMsgResult(data: UserInfoResult): void {
  bus.sendMsg('MSG_SDK_GET_USER_INFO_MSG_RESULT', { ...data, bSuccessful: isSuccess(data) });
  if (!isSuccess(data) || !data.userInfo) return;
  told.avatarUrl = data.userInfo.avatarUrl ?? '';
  told.nickName = data.userInfo.nickName ?? '';
}

export function sdkback_getUserDataResult({ code, userData }: SdkResult): void {
  // A server that failed has not said that it keeps nothing.
  if (code === 1) bus.sendMsg('MSG_SDK_RECORD_GET', { userData: String(userData ?? '') });
}

// --- rank lists

export const sdkback_saveRankDataResult = report(
  'MSG_SDK_SAVE_RANK_DATA_RESUTL',
  '上传排行榜数据成功',
  '上传排行榜数据失败',
);
export const sdkback_getRankDataResult = report(
  'MSG_SDK_GET_RANK_DATA_RESULT',
  '获取排行榜数据成功!',
  '获取排行榜数据失败!',
);
export const sdkback_onGetUserNumInRankResult = passSuccess('SDK_GET_RANK_USER_NUM');
export const sdkback_onGetUserInfoByIdInRankResult = passSuccess('SDK_GET_RANK_USER_INFO_RESULT');
export const sdkback_onGetUserInfoList = passSuccess('SDK_GET_RANK_USER_INFO_LIST_RESULT');

export function sdkback_onReportUserInfoInRankResult({ code }: SdkResult): void {
  log(code !== 0 ? '上报用户数据成功' : '上报用户数据失败');
}

// --- program

export const sdkback_lifeCycle = passOn('MSG_SDK_LIFE_CYCLE');

export function sdkback_showPointDebugInfo(data: { state: number }): void {
  log('打点状态', data.state);
  bus.sendMsg('MSG_SHOW_POINT_DEBUG_INFO', data);
}

// Receipts, for which nobody waits.
export const sdkback_postTallyhubResult = () => {};
export const sdkback_phoneVibrateResult = () => {};
export const sdkback_closeGridAdResult = () => {};

const isSuccess = ({ code }: SdkResult) => code === 1;
const log = (...parts: unknown[]) => getHost().log('log', ...parts);

function passOn<N extends keyof Messages>(name: N) {
  return (data: Messages[N]): void => {
    bus.sendMsg(name as string, data);
  };
}

/** Passes the answer on with `bSuccessful`, and may say in the log how it went. */
function report(name: keyof Messages, success = '', failure = '') {
  return (data: SdkResult): void => {
    const bSuccessful = isSuccess(data);
    const text = bSuccessful ? success : failure;
    if (text) log(text);
    bus.sendMsg(name as string, { ...data, bSuccessful });
  };
}

/** Passes the answer's data on when it went well, and nothing when it did not. */
function passSuccess(name: keyof Messages) {
  return (data: SdkResult): void => {
    bus.sendMsg(name as string, isSuccess(data) ? data : undefined);
  };
}
