import { getHost } from '@/engine';
import { Const, FOLLOW_STATE, type Messages, Timer } from '@/framework';
import { above } from '../above';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { type BaseChannelInfo, type ChannelInfo, NO_BASE_CHANNEL_INFO } from './ChannelInfo';
import { redeemedItems } from './redeemedItems';
import { SdkCommands } from './SdkCommands';
import type {
  FollowStateResult,
  PayResult,
  RecorderResult,
  RedeemedItem,
  SdkResult,
} from './sdkMessages';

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

/** Seconds; the SDK's own requests end after 5. */
const CDK_PATIENCE = 8;

const HANDLER_PREFIX = 'sdkback_';

/** Handlers that aren't called like their command. */
const IRREGULAR: Record<string, string> = {
  sdkback_onGetUserNumInRankResult: 'getUserNumInRankResult',
  sdkback_onGetUserInfoByIdInRankResult: 'getUserInfoByIdInRankResult',
  sdkback_onGetUserInfoList: 'getUserInfoListByRankIdResult',
  sdkback_onReportUserInfoInRankResult: 'reportUserInfoInRankResult',
};

/** Turns each answer of the SDK into one message. A handler bears the name of the command that it handles. */
export class SdkAnswers extends SdkCommands {
  static baseChannelInfo: BaseChannelInfo | null = null;
  /** Empty until the SDK has told it. */
  static channelInfo: ChannelInfo = {};
  static followState: number = FOLLOW_STATE.UNFOLLOW;
  static avatarUrl = '';
  static nickName = '';
  private static _cdkAlarm: Timer | null = null;

  static registerAllCmds(): void {
    for (const name of Object.getOwnPropertyNames(SdkAnswers)) {
      if (!name.startsWith(HANDLER_PREFIX)) continue;
      const handler = Reflect.get(this, name) as (data: object) => void;
      const cmd = IRREGULAR[name] ?? name.slice(HANDLER_PREFIX.length);
      this._handle(`/c/${cmd}`, (data) => handler.call(this, data));
    }
  }

  // --- the channel

  static sdkback_getBaseChannelInfoResult(data: Partial<BaseChannelInfo>): void {
    if (!Object.keys(data).length) return;
    const known = Object.keys(NO_BASE_CHANNEL_INFO) as (keyof BaseChannelInfo)[];
    const given = known.filter((key) => data[key]).map((key) => [key, data[key]]);
    const baseChannelInfo = { ...NO_BASE_CHANNEL_INFO, ...Object.fromEntries(given) };
    this.baseChannelInfo = baseChannelInfo;
    this.sendMsg('MSG_SDK_BASE_CHANNEL_INFO_CHANGED', { baseChannelInfo });
  }

  static sdkback_channelInfoResult(info: ChannelInfo): void {
    log('mgrSdk:  copInfo', info.copInfo);
    this.channelInfo = info;
    mgrCop.onReceiveSdkCop(info.copInfo);
    this.sendMsg('MSG_SDK_CHANNEL_INFO', info);
    for (const name of SETTINGS) this._takeSetting(name, info[name]);
    if (info.uuid) {
      this.uuid = info.uuid;
      above.player.setUid(info.uuid);
    }
    this.sendMsg('MSG_SDK_CHANNEL_INFO_RESULT');
  }

  private static _takeSetting(name: SettingName, value: string | undefined): void {
    if (value !== undefined) Const[name] = value;
  }

  static sdkback_copInfoResult({ copInfo }: ChannelInfo): void {
    mgrCop.onReceiveSdkCop(copInfo);
  }

  // --- ads

  static readonly sdkback_openAdvResult = passOn('MSG_SDK_OPEN_ADV_RESULT');
  static readonly sdkback_closeAdvResult = passOn('MSG_SDK_ADV_CLOSE_RESULT');
  static readonly sdkback_advValidCountResult = passOn('MSG_SDK_ADV_VALID_COUNT');
  static readonly sdkback_openNativeAdvResult = passOn('MSG_SDK_OPEN_NATIVE_ADV_RESULT');
  static readonly sdkback_clickNativeAdvResult = passOn('MSG_SDK_CLICK_NATIVE_ADV_RESULT');
  static readonly sdkback_closeNativeAdvResult = passOn('MSG_SDK_CLOSE_NATIVE_ADV_RESULT');

  static sdkback_openJumpResult(data: Messages['MSG_SDK_OPEN_JUMP_RESULT']): void {
    if (isSuccess(data)) this.sendMsg('MSG_SDK_OPEN_JUMP_RESULT', data);
    else log('激励互推数据请求失败!');
  }

  static readonly sdkback_jumpOtherGameResult = report(
    'MSG_SDK_JUMP_OTHER_GAME_RESULT',
    '跳转其他游戏成功!',
    '跳转其他游戏失败!',
  );
  static readonly sdkback_jumpOtherGameRewardResult = report(
    'MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT',
    '激励互推跳转成功!',
    '激励互推跳转失败!',
  );

  // --- sharing and favourites

  static readonly sdkback_shareResult = report('MSG_SDK_SHARE_RESULT');
  static readonly sdkback_appShareResult = report('MSG_SDK_APP_SHARE_RESULT');
  static readonly sdkback_installShortcutResult = report('MSG_SDK_INSTALL_SHORTCUT_RESULT');
  static readonly sdkback_getShortcutStateResult = report('MSG_SDK_GET_SHORTCUT_STATE_RESULT');
  static readonly sdkback_shareGameVideoResult = report(
    'MSG_SDK_SHARE_VIDEO_RESULT',
    '录屏分享成功!',
    '录屏分享失败!',
  );

  /** Codes 1 to 4 say that the recording has started, paused, gone on or ended. */
  static sdkback_recorderGameVideoResult(data: RecorderResult): void {
    const bSuccessful = data.code! >= 1 && data.code! <= 4;
    const step = ['', '', 'pause', 'resume', 'stop'][data.code!] ?? '';
    log(`视频录制动作${bSuccessful ? '成功' : '失败'}${step}:${data.action}`);
    this.sendMsg('MSG_SDK_RECORD_GAME_VIDEO_RESULT', { ...data, bSuccessful });
  }

  static sdkback_followOfficialAccountResult(data: SdkResult): void {
    const bFollowed = isSuccess(data);
    if (bFollowed) {
      this.followState = FOLLOW_STATE.FOLLOWED;
      this.sendMsg('FOLLOW_OFFICIAL_ACCOUNT_SUC', data);
    } else above.tip.showMsgTip('没有关注成功哦，请重新关注');
    this.statisCommonEvent(27002, '关注奖励', bFollowed ? '1' : '0');
  }

  static sdkback_getFollowOfficialAccountStateResult(data: FollowStateResult): void {
    if (!isSuccess(data)) return;
    this.followState = data.followState ?? this.followState;
    this.sendMsg('GET_FOLLOW_OFFICIAL_ACCOUNT_STATE_SUC', data);
  }

  // --- the player

  static sdkback_payResult(data: PayResult): void {
    if (data.msg) above.tip.showMsgTip(data.msg);
    this.sendMsg('MSG_SDK_PAY_RESULT', { ...data, bSuccessful: isSuccess(data) });
  }

  static sdkback_userIsLoginResult(data: SdkResult): void {
    const bLogin = isSuccess(data);
    log(bLogin ? '登录查询: 已登录' : '登录查询: 未登录');
    this.sendMsg('MSG_SDK_USER_IS_LOGIN_RESULT', { bLogin });
  }

  static readonly sdkback_loginOutResult = report(
    'MSG_SDK_USER_LOGIN_OUT_RESULT',
    '登出成功',
    '登出失败',
  );

  static sdkback_getUserInfoMsgResult(data: UserInfoResult): void {
    this.sendMsg('MSG_SDK_GET_USER_INFO_MSG_RESULT', { ...data, bSuccessful: isSuccess(data) });
    if (!isSuccess(data) || !data.userInfo) return;
    this.avatarUrl = data.userInfo.avatarUrl ?? '';
    this.nickName = data.userInfo.nickName ?? '';
  }

  static sdkback_getUserDataResult({ code, userData }: SdkResult): void {
    // A server that failed has not said that it keeps nothing.
    if (code === 1) this.sendMsg('MSG_SDK_RECORD_GET', { userData: String(userData ?? '') });
  }

  /** Whoever waits for gifts is told when nobody answers. */
  static override useCdk(code: string): void {
    super.useCdk(code);
    this._cdkAlarm?.stop();
    const giveUp = () => above.tip.showMsgTip('网络不给力，请稍后再试');
    this._cdkAlarm = Timer.callLater(CDK_PATIENCE, giveUp);
  }

  static sdkback_useCdkey(answer: SdkResult & { data?: unknown; message?: unknown }): void {
    this._cdkAlarm?.stop();
    const { data, message } = answer;
    if (!isSuccess(answer)) {
      above.tip.showMsgTip(typeof message === 'string' && message ? message : '兑换失败');
      return;
    }
    const items = redeemedItems(data).filter(isKnown);
    if (!items.length) {
      above.tip.showMsgTip('奖励数据异常，请稍后再试');
      return;
    }
    for (const { itemId, amount } of items) above.player.addItemAmount(itemId, amount, 'cdk');
    this.sendMsg('MSG_SDK_USE_CDK_SUCCESSFUL', { items });
  }

  // --- rank lists

  static readonly sdkback_saveRankDataResult = report(
    'MSG_SDK_SAVE_RANK_DATA_RESUTL',
    '上传排行榜数据成功',
    '上传排行榜数据失败',
  );
  static readonly sdkback_getRankDataResult = report(
    'MSG_SDK_GET_RANK_DATA_RESULT',
    '获取排行榜数据成功!',
    '获取排行榜数据失败!',
  );
  static readonly sdkback_onGetUserNumInRankResult = passSuccess('SDK_GET_RANK_USER_NUM');
  static readonly sdkback_onGetUserInfoByIdInRankResult = passSuccess(
    'SDK_GET_RANK_USER_INFO_RESULT',
  );
  static readonly sdkback_onGetUserInfoList = passSuccess('SDK_GET_RANK_USER_INFO_LIST_RESULT');

  static sdkback_onReportUserInfoInRankResult({ code }: SdkResult): void {
    log(code ? '上报用户数据成功' : '上报用户数据失败');
  }

  // --- program

  static readonly sdkback_lifeCycle = passOn('MSG_SDK_LIFE_CYCLE');

  static sdkback_showPointDebugInfo(data: { state: number }): void {
    log('打点状态', data.state);
    this.sendMsg('MSG_SHOW_POINT_DEBUG_INFO', data);
  }
}

const isKnown = ({ itemId }: RedeemedItem) => !!mgrCfg.get_from_item_template_db(itemId);
const isSuccess = ({ code }: SdkResult) => code === 1;
const log = (...parts: unknown[]) => getHost().log('log', ...parts);

type Sender = typeof SdkCommands;

function passOn<N extends keyof Messages>(name: N) {
  return function (this: Sender, data: Messages[N]): void {
    this.sendMsg(name as string, data);
  };
}

/** Passes the answer on with `bSuccessful`, and may say in the log how it went. */
function report(name: keyof Messages, success = '', failure = '') {
  return function (this: Sender, data: SdkResult): void {
    const bSuccessful = isSuccess(data);
    const text = bSuccessful ? success : failure;
    if (text) log(text);
    this.sendMsg(name as string, { ...data, bSuccessful });
  };
}

/** Passes the answer's data on when it went well, and nothing when it did not. */
function passSuccess(name: keyof Messages) {
  return function (this: Sender, data: SdkResult): void {
    this.sendMsg(name as string, isSuccess(data) ? data : undefined);
  };
}
