import { getHost } from '@/engine';
import { Manager, qv, Timer, Tools } from '@/framework';
import { above } from '../above';
import { mgrSdk } from '../bridge/mgrSdk';
import type { AdvResult } from '../bridge/sdkMessages';
import { readUserData } from '../bridge/userData';
import { getUIRoot } from '../frame/sceneTree';
import { mgrRecord } from '../record/mgrRecord';
import { mgrSound } from '../sound/mgrSound';
import { mgrAlu } from '../tables/mgrAlu';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import type { TableRows } from '../tables/tableRows';
import { type AdUserData, grantRewards } from './adRewards';

declare module '@/framework' {
  interface Messages {
    MSG_VIDEO_AD_EVENT_START: { adEventId: string };
    /** An ad was watched to its end, and what it promised can be had. */
    MSG_AD_EVENT_SUCCESSD: { adEventId: string; userData: AdUserData };
    MSG_SDK_ADV_VALID_COUNT_REFRESH: undefined;
  }
}

type AdEvent = TableRows['ad_event_db'];

interface AdRecord {
  /** Epoch seconds by group of ads, or by ad event. */
  lastFinishedTimes: Record<string, number>;
  dailyAdSuccessedCountDict: Record<string, number>;
  /** When the counts of the day were last written. */
  lastCountTime: number;
  todayNativeInsertScaleCount: number;
  todayNativeInsertScaleIntervalCount: number;
  todayNativeInsertLastScaleTime: number;
}

/** Places of the SDK in which ads run. */
export const ADV_ID = { intert: 1, banner: 2, video: 4 } as const;

/** Seconds after which an ad counts as over although nobody said so. */
const AD_TIME_OUT = 90;

/** Said of a video that can't run now. */
export const AD_NOT_READY = '广告准备中，请稍后再试';
/** What the SDK says of its slots and cool-downs means nothing to a player; neither does silence. */
const NOT_FOR_PLAYERS = /^广告位|^[\x20-\x7e]*$/;

const freshRecord = (): AdRecord => ({
  lastFinishedTimes: {},
  dailyAdSuccessedCountDict: {},
  lastCountTime: 0,
  todayNativeInsertScaleCount: 0,
  todayNativeInsertScaleIntervalCount: 0,
  todayNativeInsertLastScaleTime: 0,
});

const isIn = (event: AdEvent, slot: keyof typeof ADV_ID) => Number(event.advId) === ADV_ID[slot];

/** Decides whether an ad may run, starts it, and grants its reward once it was watched to the end. */
export class mgrAd extends Manager {
  static record = freshRecord();
  /** Videos that the channel still allows. */
  static AD_VIDEO_VALID_COUNT = 1;
  static AD_EVENT_SERIAL_NUMBER = 0;
  static readonly successedAdEventSerialNumbers = new Set<number>();

  /** Ads for which the sound rests, each with the alarm that ends a silence without end. */
  private static readonly _silences = new Map<number, Timer>();

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    this.registerListeners({
      MSG_SDK_OPEN_ADV_RESULT: this.onMsgSdkOpenAdvResult,
      MSG_SDK_ADV_VALID_COUNT: this.onMsgSdkAdvValidCount,
    });
  }

  static override loadRecord(): void {
    mgrAd.record = { ...freshRecord(), ...mgrRecord.getData<Partial<AdRecord>>('ad') };
  }

  static override getRecordShapes(): Record<string, unknown> {
    const numbers = { '*': 0 };
    return {
      ad: { ...freshRecord(), lastFinishedTimes: numbers, dailyAdSuccessedCountDict: numbers },
    };
  }

  static override saveRecord(): void {
    mgrRecord.setData('ad', mgrAd.record);
  }

  // --- may it run?

  /** Whether an ad may run, apart from the pause since the last one. Chance decides anew each time. */
  static preCheckAdNoCd(adEventId: string): boolean {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!event) return false;
    if (mgrAd.getAdEventRemainCount(adEventId) <= 0) return false;
    if (!mgrAlu.check(event.aluId)) return false;
    const { ratioFromCopKey, wipeItemId } = event;
    const ratio = ratioFromCopKey ? mgrCop.getNumberValue(ratioFromCopKey) : event.ratio;
    if (Tools.random(100) > ratio) return false;
    return !(wipeItemId > 0 && above.player.getItemAmount(wipeItemId) > 0);
  }

  static preCheckCanTriggerAdEvent(adEventId: string): boolean {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!event) return false;
    if (isIn(event, 'intert') && isTooEarly()) {
      getHost().log('log', '游戏开始后时间不足,不触发插屏');
      return false;
    }
    return mgrAd.preCheckAdNoCd(adEventId) && mgrAd.getAdEventRemainCd(adEventId) <= 0;
  }

  static getAdEventRemainCount(adEventId: string): number {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!event) return 0;
    const { remainCountCopKey, remainCountItemId } = event;
    if (remainCountCopKey)
      return mgrCop.getNumberValue(remainCountCopKey) - (todaysCounts()[adEventId] ?? 0);
    if (remainCountItemId > 0) return above.player.getItemAmount(remainCountItemId);
    return Number.POSITIVE_INFINITY;
  }

  /** Seconds until the ad may run again. */
  static getAdEventRemainCd(adEventId: string): number {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!event) return 0;
    const span = event.cdFromCopKey ? mgrCop.getNumberValue(event.cdFromCopKey) : event.cd;
    return Math.max(0, span - Tools.timeSince(mgrAd.getLastFinishedTime(adEventId)));
  }

  static getLastFinishedTime(adEventId: string): number {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    return event ? (mgrAd.record.lastFinishedTimes[event.cdGroup || event.id] ?? 0) : 0;
  }

  static markFinished(adEventId: string): void {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!event) return;
    mgrAd.record.lastFinishedTimes[event.cdGroup || event.id] = Tools.time();
    mgrAd.saveRecord();
  }

  /** False for a video when the channel has none left today. */
  static isAdTypeValid(adEventId: string): boolean {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    return !event || !isIn(event, 'video') || mgrAd.AD_VIDEO_VALID_COUNT > 0;
  }

  static isVideoAdCareful(): boolean {
    return true;
  }

  static isHeadlineStrictAd(): boolean {
    return mgrCop.getNumberValue('b_headline_strict_ad') === 1;
  }

  // --- running

  /**
   * Starts an ad, and says whether it has begun. Whoever wants its reward hears `MSG_AD_EVENT_SUCCESSD`; nothing
   * comes when it was broken off.
   * @param params come back with the reward
   * @param bForce without any check: the caller has made its own
   */
  static triggerAdEvent(adEventId: string, params?: object | null, bForce = false): boolean {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!event) return false;
    getHost().log('log', 'mgrAd.触发广告事件', adEventId, params, bForce);
    if (!bForce && !mgrAd.preCheckCanTriggerAdEvent(adEventId)) {
      getHost().log('log', '    preCheckCanTriggerAdEvent 不通过');
      return false;
    }
    const serialNumber = mgrAd.AD_EVENT_SERIAL_NUMBER++;
    const userData: AdUserData = { ...event.param, ...params, adEventId, serialNumber };
    if (event.bPauseSound) mgrAd._beginSilence(serialNumber);
    if (event.bRecordCdWhenTrigger) mgrAd.markFinished(adEventId);
    getHost().log('log', '  开始广告', event.cmd, event.advId);
    if (isIn(event, 'video')) this.sendMsg('MSG_VIDEO_AD_EVENT_START', { adEventId });
    const bTaken = mgrSdk.openAdv(event.advId, JSON.stringify(userData), event.adTag);
    if (!bTaken) mgrAd._endSilence(serialNumber);
    if (event.adTag) mgrSdk.statisVideoPointEvent(userData.statisAdId ?? adEventId, 2);
    return bTaken;
  }

  static closeAdv(adEventId: string): void {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (event) mgrSdk.closeAdv(event.advId);
  }

  static closeAdvByType(type: keyof typeof ADV_ID): void {
    mgrSdk.closeAdv(ADV_ID[type]);
  }

  /** The SDK has shown the ad already: code 1 says that it was watched to its end. */
  static onMsgSdkOpenAdvResult(answer: AdvResult): void {
    getHost().log('log', 'mgrAd.onMsgSdkOpenAdvResult', answer);
    const nobody = { adEventId: '', serialNumber: Number.NaN };
    const userData: AdUserData = { ...nobody, ...readUserData(answer.userData) };
    mgrAd._endSilence(serialOf(userData));
    const event = mgrCfg.get_from_ad_event_db(userData.adEventId);
    if (!event) return;
    const bVideo = isIn(event, 'video');
    if (answer.code !== 1) {
      if (bVideo) above.tip.showMsgTip(reasonFor(answer.msg));
    } else if (bVideo) mgrAd._doAdEventSuccessdLogic(event.id, userData);
    else mgrAd.markFinished(event.id);
  }

  /** Rewards each started ad once. */
  static _doAdEventSuccessdLogic(adEventId: string, userData: AdUserData): void {
    const serialNumber = serialOf(userData);
    if (mgrAd.successedAdEventSerialNumbers.has(serialNumber)) {
      const fault =
        'mgrAd.onMsgSdkOpenAdvResult ad already do successd! adEventId=%s, serialNumber=%d';
      getHost().log('warn', qv.format(fault, adEventId, serialNumber));
      return;
    }
    mgrAd.successedAdEventSerialNumbers.add(serialNumber);
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    grantRewards({ ...event?.param, ...userData });
    if (event) mgrAd._countWatched(event);
    this.sendMsg('MSG_AD_EVENT_SUCCESSD', { adEventId, userData });
  }

  private static _countWatched({ id, remainCountCopKey, remainCountItemId }: AdEvent): void {
    if (remainCountCopKey) {
      const counts = todaysCounts();
      mgrAd.record.dailyAdSuccessedCountDict = { ...counts, [id]: (counts[id] ?? 0) + 1 };
      mgrAd.record.lastCountTime = Tools.time();
      mgrAd.saveRecord();
    } else if (remainCountItemId > 0) {
      above.player.addItemAmount(remainCountItemId, -1, '广告播放次数');
    }
  }

  static onMsgSdkAdvValidCount({ video }: { video: number }): void {
    mgrAd.AD_VIDEO_VALID_COUNT = video;
    this.sendMsg('MSG_SDK_ADV_VALID_COUNT_REFRESH');
  }

  // --- the game's sound rests while an ad runs

  private static _beginSilence(serialNumber: number): void {
    mgrSound.pauseSound('mgrAd');
    const alarm = Timer.callLater(AD_TIME_OUT, () => mgrAd._endSilence(serialNumber));
    mgrAd._silences.set(serialNumber, alarm);
  }

  private static _endSilence(serialNumber: number): void {
    const alarm = mgrAd._silences.get(serialNumber);
    if (!alarm) return;
    alarm.stop();
    mgrAd._silences.delete(serialNumber);
    if (!mgrAd._silences.size) mgrSound.resumeSound('mgrAd');
  }

  // --- how offers look

  static getAdIconSpr(): string {
    return mgrCop.getNumberValue('ad_flag_style') === 1 ? '2d/ui/ad/a03' : '2d/ui/ad/a01';
  }

  /** How a tick box offers a video: it runs when the box is left as `bCheckedTriggerAd` says. */
  static randomGetAdCheckModeConfig(suffix: string): AdCheckMode {
    const mode = Tools.randomArr(AD_CHECK_MODES)!;
    return { ...mode, text: mode.text + suffix };
  }

  /** Where an interstitial runs, the banner may stay away. */
  static showViewEnterAd(
    intEventId: string | null,
    bannerEventId: string | null,
    position: { x: number; y: number },
  ): void {
    getHost().log('log', '激励');
    const bMute = mgrCop.getNumberValue('b_int_banner_mute') === 1;
    if (bMute && intEventId && mgrAd.preCheckCanTriggerAdEvent(intEventId)) {
      mgrAd.triggerAdEvent(intEventId, null, true);
      return;
    }
    if (!bMute && intEventId) mgrAd.triggerAdEvent(intEventId);
    if (bannerEventId) above.tip.showNativeBanner(bannerEventId, getUIRoot(), position);
  }
}

export interface AdCheckMode {
  text: string;
  bDefaultChecked: boolean;
  bCheckedTriggerAd: boolean;
}

const AD_CHECK_MODES: readonly AdCheckMode[] = [
  { text: '看视频', bDefaultChecked: true, bCheckedTriggerAd: true },
  { text: '不看视频', bDefaultChecked: true, bCheckedTriggerAd: false },
  { text: '看视频', bDefaultChecked: false, bCheckedTriggerAd: true },
  { text: '不看视频', bDefaultChecked: false, bCheckedTriggerAd: false },
];

const isTooEarly = () =>
  mgrCop.getNumberValue('game_no_trigger_int_dur') > above.game.getBeginGamePassTime();

function todaysCounts(): Record<string, number> {
  const { dailyAdSuccessedCountDict, lastCountTime } = mgrAd.record;
  return Tools.isOneDay(lastCountTime, Tools.time()) ? dailyAdSuccessedCountDict : {};
}

/** Whoever has asked for a video hears why he gets none. */
const reasonFor = (msg = '') => (NOT_FOR_PLAYERS.test(msg) ? AD_NOT_READY : msg);

const serialOf = ({ serialNumber }: AdUserData) => Math.floor(Number(serialNumber)) || 0;
