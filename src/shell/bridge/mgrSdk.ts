import { app, getHost, KeyEvent, type KeyInput } from '@/engine';
import { Const, type DialogBase, Manager, Tools } from '@/framework';
import { above } from '../above';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCop } from '../tables/mgrCop';
import * as answers from './answers';
import * as ask from './ask';
import type { BaseChannelInfo } from './ChannelInfo';
import * as giftCodes from './giftCodes';
import { mgrNative } from './mgrNative';
import * as report from './report';
import { told } from './told';
import { type AnswerHandler, send, wire } from './wire';

/** Storage key of the file in which the patch updater looks for patches. */
const PATCH_FILE_KEY = 'patch_file_name';
const TEST_PATCH_FILE = 'patch_info_test.json';

const HANDLER_PREFIX = 'sdkback_';

/** Handlers that aren't called like their command. */
const IRREGULAR: Record<string, string> = {
  sdkback_onGetUserNumInRankResult: 'getUserNumInRankResult',
  sdkback_onGetUserInfoByIdInRankResult: 'getUserInfoByIdInRankResult',
  sdkback_onGetUserInfoList: 'getUserInfoListByRankIdResult',
  sdkback_onReportUserInfoInRankResult: 'reportUserInfoInRankResult',
};

const handlers = { ...answers, ...giftCodes };

const Asked = Object.assign(class extends Manager {}, ask, report, handlers);

/** The game's one door to the SDK: commands go out, answers come back as messages. */
export class mgrSdk extends Asked {
  /** Buttons show which event they report. */
  static bShowStatisticsInfo = false;
  static __back_prompt_dialog: DialogBase | null = null;

  static override init(): void {
    super.init();
    getHost().log('log', 'mgrSdk.init');
    mgrRecord.setServer(mgrSdk);
    this.registerAllCmds();
    this.registerListeners({
      MSG_NATIVE_CALLBACK: this.onMsgNativeCallback,
      MSG_SDK_LIFE_CYCLE: this.onMsgSdkLifeCycle,
    });
    this.registerKeyboardListener();
    this.requestBaseChannelInfo();
  }

  static registerAllCmds(): void {
    for (const [name, handler] of Object.entries(handlers)) {
      const cmd = IRREGULAR[name] ?? name.slice(HANDLER_PREFIX.length);
      if (name.startsWith(HANDLER_PREFIX)) wire.handle(`/c/${cmd}`, handler as AnswerHandler);
    }
    wire.handle('/c/changePatchInfo', (data) => this.onChangePatchInfo(data));
    wire.handle('/c/cleanUpGameArchive', () => mgrRecord.resetRecord());
    wire.handle('/c/jumpNewGuide', () => above.guide.forceFinishAllGuides());
  }

  static readonly cmdCallbacks = wire.cmdCallbacks;
  static readonly sendMsgToSdk = wire.sendMsgToSdk.bind(wire);
  static readonly onMsgNativeCallback = wire.onMsgNativeCallback.bind(wire);
  static readonly dispatchCmd = wire.dispatchCmd.bind(wire);
  static readonly registerCmdCallback = wire.registerCmdCallback.bind(wire);
  static readonly unregisterCmdCallback = wire.unregisterCmdCallback.bind(wire);

  /** From now on the SDK tells what it knows of channel and player. */
  static onLoadingComplete(): void {
    wire.bInit = true;
    this.setVersion();
  }

  static get DEBUG(): boolean {
    return wire.DEBUG;
  }

  static set DEBUG(bDebug: boolean) {
    wire.DEBUG = bDebug;
  }

  static get bInit(): boolean {
    return wire.bInit;
  }

  static set bInit(bInit: boolean) {
    wire.bInit = bInit;
  }

  static get baseChannelInfo(): BaseChannelInfo | null {
    return told.baseChannelInfo;
  }

  static getBaseChannelInfo(): BaseChannelInfo | null {
    return told.baseChannelInfo;
  }

  static get avatarUrl(): string {
    return told.avatarUrl;
  }

  static get nickName(): string {
    return told.nickName;
  }

  static get uuid(): string {
    return told.uuid;
  }

  static get followState(): number {
    return told.followState;
  }

  static getCopNumberValueByKey(key: string): number {
    return mgrCop.getNumberValue(key);
  }

  static getCopByKey(key: string): unknown {
    return mgrCop.get(key);
  }

  // --- the player's name

  static getPlayerName(): string {
    const name = told.nickName || mgrRecord.getData<string>('player_name') || this.getRandomName();
    mgrRecord.setData('player_name', name);
    return name;
  }

  static getRandomName(): string {
    return `玩家${Tools.random(1000000, 9999999)}`;
  }

  // --- the back key of native builds; a page in the browser leaves it to the browser

  static registerKeyboardListener(): void {
    app.events.on(KeyEvent.up, this.onSystemKeyUp, this);
  }

  static onSystemKeyUp({ key }: KeyInput): void {
    getHost().log('log', 'mgrSdk.onSystemKeyUp', key);
    if (key === 'back' || key === 'escape') this._onBack();
  }

  static onMsgSdkLifeCycle({ lifeCycle }: { lifeCycle?: string }): void {
    if (lifeCycle === 'onBackPressed') this._onBack();
  }

  private static _onBack(): void {
    if (mgrNative.nativeHost && !mgrNative.isHtml5Platform()) this.onClickBack();
  }

  static onClickBack(): void {
    if (told.channelInfo.isThirdExit) this.thirdExitGame();
    else if (this.__back_prompt_dialog?.isValid) this._closeExitPrompt();
    else this._openExitPrompt();
  }

  private static _openExitPrompt(): void {
    const prompt = above.tip.alertPrompt2(
      '提示',
      '是否退出游戏',
      '取消',
      '退出游戏',
      () => this._closeExitPrompt(),
      () => mgrNative.nativeHost?.exit(),
    );
    prompt.zIndex = Const.GLOBAL_ORDER_CLOSE_PROMPT;
    this.__back_prompt_dialog = prompt;
  }

  private static _closeExitPrompt(): void {
    this.__back_prompt_dialog?.closeDialog();
    this.__back_prompt_dialog = null;
  }

  // --- patches of native builds

  static onChangePatchInfo(data?: { bTest?: boolean }): void {
    const bTest = data?.bTest === true;
    getHost().storage.set(PATCH_FILE_KEY, bTest ? TEST_PATCH_FILE : '');
    getHost().log('log', bTest ? '---> 切换到测试补丁库.' : '---> 切换到正式补丁库.');
    send('/c/changePatchInfoResult', { code: 1 });
  }
}
