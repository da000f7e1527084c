import { getHost } from '@/engine';
import { Const, FOLLOW_STATE, Manager, Timer, Tools } from '@/framework';
import { above } from '../above';
import { screen } from '../frame/screen';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCop } from '../tables/mgrCop';
import type { ChannelInfo, JumpEntry } from './ChannelInfo';
import { mgrSdk } from './mgrSdk';
import { mgrVideoRecorder } from './mgrVideoRecorder';

declare module '@/framework' {
  interface Messages {
    MSG_SDK_INSTALL_SHORT_CUT_SUC: undefined;
    MSG_SHORT_CUT_STATE_CHANGED: undefined;
    MSG_SHARE_VIDEO_FAIL: undefined;
    /** The player came in through the official account. */
    MSG_SDK_WX_GZH_ENTER: undefined;
  }
}

interface ChannelRecord {
  _userOpenVideoRecord: boolean;
  _isGetWxgzhReward: boolean;
  bTakedInstallShortCut: boolean;
  bInstallShortCutTipShowed: boolean;
}

/** Pictures that show where in its channel the game is found. */
const FIND_ME_IMAGES: Record<string, string> = {
  toutiao: '2d/ui/findme/toutiao',
  douyin: '2d/ui/findme/douyin',
  weixin: '2d/ui/findme/weixin',
};

const SHORTCUT_REWARD = 3;
const ACCOUNT_REWARD = 3;

const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** Where the game is published, and what can be done there: sharing, shortcuts, jumps to other games. */
export class mgrChannel extends Manager {
  static _channelName = 'debug';
  static _cardType: number | undefined;
  static findmeImageUrl = '';
  static interPushConfig: JumpEntry[] = [];

  // What the channel offers; all off until the SDK has told.
  static _isThirdExit = false;
  static _isAbout = false;
  static _isMoreGame = false;
  static _isQVMoreGame = false;
  static _isJumpLeisureEnabled = false;
  static _isShareEnabled = false;
  static _isUseSdkRank = false;
  static _isShowUrlAdIcon = false;
  static _isSupportRecordShare = false;
  static _isSupportClipboardData = false;
  static _isSupportInstallShortcut = false;
  static _isSupportFindMinigames = false;
  static _isSupportRecommendationBtn = false;
  static _is4399Watermark = false;
  static _isSupportFollowOfficialAccount = false;

  // The player's own.
  static _userOpenVideoRecord = true;
  static _isGetWxgzhReward = false;
  static bTakedInstallShortCut = false;
  static bInstallShortCutTipShowed = false;
  static _isNeedAlertWxgzhReward = false;
  static _isInstallShortcutHasPrompt = false;

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    this.registerListeners({
      MSG_SDK_CHANNEL_INFO: this.onMsgChannelInfo,
      MSG_SDK_SHARE_RESULT: this.onMsgShareResult,
      MSG_SDK_SHARE_VIDEO_RESULT: this.onMsgSdkShareVideoResult,
      MSG_SDK_INSTALL_SHORTCUT_RESULT: this.onMsgSdkInstallShortCutResult,
      MSG_SDK_APP_SHARE_RESULT: this.onMsgSdkAppShareResult,
      MSG_SDK_WX_GZH_ENTER: this.onMsgWxgzhEnter,
      MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: this.onMsgSdkJumpOtherGameRewardResult,
      MSG_SDK_GET_SHORTCUT_STATE_RESULT: this.onMsgSdkGetShortCutStateResult,
    });
  }

  static override loadRecord(): void {
    const record = mgrRecord.getData<Partial<ChannelRecord>>('channel') ?? {};
    mgrChannel._userOpenVideoRecord = record._userOpenVideoRecord ?? true;
    mgrChannel._isGetWxgzhReward = record._isGetWxgzhReward ?? false;
    mgrChannel.bTakedInstallShortCut = record.bTakedInstallShortCut ?? false;
    mgrChannel.bInstallShortCutTipShowed = record.bInstallShortCutTipShowed ?? false;
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { channel: {} };
  }

  static override saveRecord(): void {
    const { _userOpenVideoRecord, _isGetWxgzhReward } = mgrChannel;
    const { bTakedInstallShortCut, bInstallShortCutTipShowed } = mgrChannel;
    mgrRecord.setData('channel', {
      _userOpenVideoRecord,
      _isGetWxgzhReward,
      bTakedInstallShortCut,
      bInstallShortCutTipShowed,
    } satisfies ChannelRecord);
  }

  static onMsgChannelInfo(info: ChannelInfo): void {
    mgrChannel._cardType = info.cardType;
    mgrChannel._isThirdExit = !!info.isThirdExit;
    mgrChannel._isAbout = !!info.isAbout;
    mgrChannel._isMoreGame = !!info.isMoreGame;
    mgrChannel._isQVMoreGame = !!info.isQVMoreGame;
    mgrChannel._isShowUrlAdIcon = !!info.isShowUrlAdIcon;
    mgrChannel._isJumpLeisureEnabled = !!info.isJumpLeisureEnabled;
    mgrChannel._isShareEnabled = !!info.isShareEnabled;
    mgrChannel._isUseSdkRank = !!info.isUseSdkRank;
    mgrChannel._isSupportRecordShare = !!info.isSupportRecordShare;
    mgrChannel._isSupportClipboardData = !!info.isSupportClipboardData;
    mgrChannel._isSupportInstallShortcut = !!info.isSupportInstallShortcut;
    mgrChannel._isSupportFindMinigames = !!info.isSupportFindMinigames;
    mgrChannel._isSupportRecommendationBtn = !!info.isSupportRecommendationBtn;
    mgrChannel._is4399Watermark = !!info.is4399Watermark;
    mgrChannel._isSupportFollowOfficialAccount = !!info.isSupportFollowOfficialAccount;
    mgrChannel.findmeImageUrl = info.findMinigamesImageUrl ?? '';
    mgrChannel.setInterPushConfig(info.jumpInfo ?? []);
    mgrChannel.setChannelName(info.appName);
  }

  // --- which channel

  static setChannelName(name?: string): void {
    mgrChannel._channelName = name || 'debug';
  }

  static readonly isChannelPlatformToutiao = is('toutiao');
  static readonly isChannelPlatformDouyin = is('douyin');
  static readonly isChannelHeadline = is('toutiao', 'douyin');
  static readonly isChannelBaidu = is('baidu');
  static readonly isChannelOppoqg = is('oppoqg');
  static readonly isChannelFunHeadline = is('funheadline');
  static readonly isChannel4399 = is('4399minigame');
  static readonly isChannelHuawei = is('huawei');
  static readonly isChannelIqiyi = is('iqiyi');
  static readonly isChannelKaixin = is('kaixin');
  static readonly isChannelQQ = is('qq');
  static readonly isChannelWeixin = is('weixin');
  static readonly isChannelXiaomi = is('xiaomiqg');
  static readonly isChannelUc = is('uc');
  static readonly isChannelVivo = is('vivo');

  // --- other games

  static canGameInterPush(): boolean {
    return true;
  }

  /** @param slot place on the screen; those from 1 to 5 have a switch each */
  static canGameInterPush1(slot?: number): boolean {
    if (!mgrChannel.canGameInterPush() || !isOn('b_jump_other_game')) return false;
    const bHasSwitch = slot !== undefined && slot >= 1 && slot <= 5;
    return !bHasSwitch || isOn(`b_open_jump_other_game_number${slot}`);
  }

  static canGameInterPush3(): boolean {
    return mgrChannel.canGameInterPush() && isOn('b_jump_other_game3');
  }

  static canGameInterPush4(): boolean {
    return mgrChannel.canGameInterPush() && isOn('b_jump_other_game4');
  }

  static getInterPushConfig(): JumpEntry[] {
    return mgrChannel.interPushConfig;
  }

  static setInterPushConfig(list: JumpEntry[]): void {
    mgrChannel.interPushConfig = list;
  }

  static showCrossRecommend(): void {
    if (!mgrChannel._isSupportRecommendationBtn || above.guide.isGuiding()) return;
    const bTall = screen.fullHeight >= Const.RESOLUTION_RANGE.maxHeight;
    mgrSdk.openCrossRecommend(10, bTall ? Math.floor(0.05 * getHost().view.height) : 10, 0);
  }

  static hideCrossRecommend(): void {
    if (mgrChannel._isSupportRecommendationBtn) mgrSdk.closeCrossRecommend();
  }

  static canShowAdH5(): boolean {
    return mgrChannel._isShowUrlAdIcon;
  }

  static canGameWelware(): boolean {
    return isOn('b_welfare');
  }

  static onMsgSdkJumpOtherGameRewardResult(): void {}

  // --- finding the game again

  static canShowFindMe(): boolean {
    return !!mgrChannel.getFindMeImage() && mgrChannel._isSupportFindMinigames;
  }

  static getFindMeImage(): string | undefined {
    return FIND_ME_IMAGES[mgrChannel._channelName];
  }

  static canAddToMyFavorite(): boolean {
    return mgrChannel.isChannelBaidu();
  }

  static isInstallShortCutTipShowed(): boolean {
    return mgrChannel.bInstallShortCutTipShowed;
  }

  static markInstallShortCutTipShowed(): void {
    mgrChannel.bInstallShortCutTipShowed = true;
    mgrChannel.saveRecord();
  }

  static getInstallShortCutRewardCount(): number {
    return SHORTCUT_REWARD;
  }

  static isTakedInstallShortCutReward(): boolean {
    return mgrChannel.bTakedInstallShortCut;
  }

  /** The game can be put on the desktop, and that hasn't been rewarded yet. */
  static canInstallShortcut(): boolean {
    return mgrChannel._isSupportInstallShortcut && !mgrChannel.bTakedInstallShortCut;
  }

  /** There is an official account that the player doesn't follow. */
  static canFollow(): boolean {
    const bOffered = mgrChannel._isSupportFollowOfficialAccount && isOn('b_open_follow');
    return bOffered && mgrSdk.followState === FOLLOW_STATE.UNFOLLOW;
  }

  /** The first shortcut is rewarded with energy. */
  static onMsgSdkInstallShortCutResult({ bSuccessful }: { bSuccessful: boolean }): void {
    if (!bSuccessful) return;
    if (!mgrChannel.bTakedInstallShortCut) {
      mgrChannel.bTakedInstallShortCut = true;
      mgrChannel.saveRecord();
      const reason = '添加到桌面快捷方式奖励';
      above.player.addItemAmount(Const.ITEM_ID_ENERGY, SHORTCUT_REWARD, reason);
    }
    this.sendMsg('MSG_SDK_INSTALL_SHORT_CUT_SUC');
  }

  static onMsgSdkGetShortCutStateResult(): void {
    this.sendMsg('MSG_SHORT_CUT_STATE_CHANGED');
  }

  // --- the official account

  static isNeedAlertWxgzh(): boolean {
    return mgrChannel._isNeedAlertWxgzhReward;
  }

  /** Rewarded once. */
  static onMsgWxgzhEnter(): void {
    if (mgrChannel._isGetWxgzhReward) return;
    mgrChannel._isGetWxgzhReward = true;
    mgrChannel._isNeedAlertWxgzhReward = true;
    mgrChannel.saveRecord();
    above.player.addItemAmount(Const.ITEM_ID_ENERGY, ACCOUNT_REWARD, '微信公众号奖励');
  }

  // --- films of the screen

  static haveVideoRecord(): boolean {
    return mgrChannel._isSupportRecordShare && mgrVideoRecorder.isOpenVideoRecord();
  }

  static canUseVideoRecord(): boolean {
    return mgrChannel.haveVideoRecord() && mgrChannel._userOpenVideoRecord;
  }

  static setUserOpenVideoRecord(flag: unknown): void {
    mgrChannel._userOpenVideoRecord = !!flag;
    mgrChannel.saveRecord();
  }

  static getUserOpenVideoRecord(): boolean {
    return mgrChannel._userOpenVideoRecord;
  }

  // --- sharing

  static canShare(): boolean {
    return mgrChannel._isShareEnabled && isOn('b_share');
  }

  /** Shares the film of the screen when there is one, else the game. */
  static doClickShare(): void {
    if (mgrChannel.canUseVideoRecord() && mgrVideoRecorder.canVideoShare()) mgrSdk.shareGameVideo();
    else if (mgrChannel.canShare()) mgrSdk.openShare();
  }

  static getShareDesc(): { title: string; text: string; amount: number } {
    return {
      title: '邀请好友一起玩',
      text: '今日剩余次数',
      amount: above.player.getItemAmount(Const.ITEM_ID_SHARE_COUNT),
    };
  }

  /** What a shared film earns: nothing in this game. */
  static getShareVideoRewardAmount(): number {
    return 0;
  }

  static tryShowShare(): void {
    const { title, text, amount } = mgrChannel.getShareDesc();
    const content = `${title}\n${text} ${Tools.formatNumToStr(amount)}`;
    above.tip.alertCloseablePrompt('分享', content, '取消', '分享', () => mgrSdk.openShare());
  }

  static onMsgShareResult({ bSuccessful }: { bSuccessful: boolean }): void {
    if (bSuccessful) Timer.callLater(1, () => above.tip.showMsgTip('分享成功'));
    else above.tip.showMsgTip('分享失败');
  }

  static onMsgSdkAppShareResult({ bSuccessful }: { bSuccessful: boolean }): void {
    mgrChannel.onMsgShareResult({ bSuccessful });
  }

  static onMsgSdkShareVideoResult({ bSuccessful }: { bSuccessful: boolean }): void {
    if (!bSuccessful) {
      this.sendMsg('MSG_SHARE_VIDEO_FAIL');
      return;
    }
    above.tip.showMsgTip('录屏分享成功');
    getHost().log('log', 'share video reward', mgrChannel.getShareVideoRewardAmount());
    const { player } = above;
    const count = Const.ITEM_ID_VIDEO_SHARE_COUNT;
    if (player.getItemAmount(count) > 0) player.addItemAmount(count, -1, '录屏分享成功');
  }
}

function is(...names: string[]): () => boolean {
  return () => names.includes(mgrChannel._channelName);
}
