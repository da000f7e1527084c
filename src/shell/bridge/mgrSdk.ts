import { app, getHost, KeyEvent, type KeyInput } from '@/engine';
import { Const, type DialogBase, Tools } from '@/framework';
import { above } from '../above';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCop } from '../tables/mgrCop';
import type { BaseChannelInfo } from './ChannelInfo';
import { mgrNative } from './mgrNative';
import { SdkAnswers } from './SdkAnswers';

/** Storage key of the file in which the patch updater looks for patches. */
const PATCH_FILE_KEY = 'patch_file_name';
const TEST_PATCH_FILE = 'patch_info_test.json';

/** The game's one door to the SDK: commands go out, answers come back as messages. */
export class mgrSdk extends SdkAnswers {
  static __back_prompt_dialog: DialogBase | null = null;

  static override init(): void {
    super.init();
    getHost().log('log', 'mgrSdk.init');
    mgrRecord.setServer(mgrSdk);
    this.registerAllCmds();
    this._handle('/c/changePatchInfo', (data) => this.onChangePatchInfo(data));
    this._handle('/c/cleanUpGameArchive', () => mgrRecord.resetRecord());
    this._handle('/c/jumpNewGuide', () => above.guide.forceFinishAllGuides());
    this.registerListeners({
      MSG_NATIVE_CALLBACK: this.onMsgNativeCallback,
      MSG_SDK_LIFE_CYCLE: this.onMsgSdkLifeCycle,
    });
    this.registerKeyboardListener();
    this.requestBaseChannelInfo();
  }

  /** From now on the SDK tells what it knows of channel and player. */
  static onLoadingComplete(): void {
    this.bInit = true;
    this.setVersion();
  }

  static getBaseChannelInfo(): BaseChannelInfo | null {
    return this.baseChannelInfo;
  }

  static getCopNumberValueByKey(key: string): number {
    return mgrCop.getNumberValue(key);
  }

  static getCopByKey(key: string): unknown {
    return mgrCop.get(key);
  }

  // --- the player's name

  static getPlayerName(): string {
    const name = this.nickName || mgrRecord.getData<string>('player_name') || this.getRandomName();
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
    if (key === 'back' || key === 'escape') this._onBack();
  }

  static onMsgSdkLifeCycle({ lifeCycle }: { lifeCycle?: string }): void {
    if (lifeCycle === 'onBackPressed') this._onBack();
  }

  private static _onBack(): void {
    if (mgrNative.nativeHost && !mgrNative.isHtml5Platform()) this.onClickBack();
  }

  static onClickBack(): void {
    if (this.channelInfo.isThirdExit) this.thirdExitGame();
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
    this._send('/c/changePatchInfoResult', { code: 1 });
  }
}
