import { AppEvent, app } from '@/engine';
import { readJson } from '@/framework';
import { QVAdvManager } from '../ads/QVAdvManager';
import { bus, serveCommand } from './bus/QVEventDispatcher';
import { QVConfig } from './config/QVConfig';
import { QVCopManager } from './config/QVCopManager';
import { QVConsts } from './consts/QVConsts';
import type { QVModuleBase } from './modules/QVModuleBase';
import { QVSdkModuleLoader } from './modules/QVSdkModuleLoader';
import { QVChannelInfo } from './QVChannelInfo';
import { QVModuleCheckerManager } from './QVModuleCheckerManager';
import { perRun, setManager } from './run';
import { maskSecrets } from './services/maskSecrets';
import { QVLog } from './services/QVLog';
import { QVTimer } from './services/QVTimer';
import { QVWaitTool, waitUntil } from './services/QVWaitTool';
import { QVStatisManager } from './statistics/QVStatisManager';
import { QVTools } from './tools/QVTools';
import { fieldsOf } from './tools/values';

/** Texts that the communication log keeps. */
const LOG_LENGTH = 100;
/** Seconds between two looks whether the game may start. */
const START_POLL = 1;

/** Starts the services, turns the game's commands into events of the bus, and takes results back to the game. */
export class QVSdkManager {
  static readonly getInstance = perRun(() => new QVSdkManager());

  responseCallback: ((text: string) => void) | null = null;
  bChannelInfoResultResponsed = false;
  bAllowStartGame = false;
  /** What has to be done before the game may start. */
  readonly waits = new QVWaitTool();
  readonly version = '0.1';
  modules: QVModuleBase[] = [];
  readonly channelInfo = new QVChannelInfo();
  readonly copManager = new QVCopManager();
  readonly advManager = new QVAdvManager();
  readonly statisManager = new QVStatisManager();
  readonly moduleCheckerManager = new QVModuleCheckerManager();
  readonly responsePending: { cmd: string; data: object }[] = [];
  readonly sdkCommunicationLog: string[] = [];

  private constructor() {
    setManager(this);
    QVTools._hack_console_print_method();
    QVTools._start_console_print_LAN();
  }

  /** Every step relies on those before it. */
  initQvsdk(callback: (text: string) => void): void {
    if (this.responseCallback) throw new Error('The SDK runs already.');
    this.responseCallback = callback;
    QVLog.console.log('QVSdkManager.initQvsdk', this.version);
    // First, so that the game starts whatever goes wrong below.
    this.monitorAllowStartGame();
    this.modules = QVSdkModuleLoader.initAllModules();
    QVTools._start_console_print_LAN();
    this.advManager.init();
    this.statisManager.init();
    this.copManager.init();
    this.moduleCheckerManager.init();
    const { PRIORITY_NONE, CMD_GET_BASE_CHANNEL_INFO, CMD_SET_VERSION } = QVConsts;
    bus().addListener(CMD_GET_BASE_CHANNEL_INFO, PRIORITY_NONE, () =>
      this.onCmdGetBaseChannelInfo(),
    );
    serveCommand(CMD_SET_VERSION, PRIORITY_NONE, () => this.onCmdSetVersion());
    bus().dispatch(QVConsts.CMD_SDK_INIT_USER_LOGIN, {});
    bus().dispatch(QVConsts.CMD_SDK_ON_GAME_START, {});
    this._register_page_life_cycle_listener();
  }

  /** With the "alt" panels, pause and resume take turns strictly, and a pause comes first. */
  private _register_page_life_cycle_listener(): void {
    let bWasHidden = false;
    const tell = (bHidden: boolean, type: string) => () => {
      if (QVTools.isAltEngine() && bHidden === bWasHidden) return;
      bWasHidden = bHidden;
      bus().dispatch(type, {});
    };
    app.events.on(AppEvent.shown, tell(false, QVConsts.CMD_SDK_ON_GAME_RESUME));
    app.events.on(AppEvent.hidden, tell(true, QVConsts.CMD_SDK_ON_GAME_PAUSE));
  }

  monitorAllowStartGame(): void {
    QVTimer.callLoop(START_POLL, (timer) => {
      if (!this.waits.ok()) return;
      timer.stop();
      this.bAllowStartGame = true;
    });
  }

  isAllowStartGame(): boolean {
    QVLog.debug('QVSdkManager.isAllowStartGame', this.bAllowStartGame);
    return this.bAllowStartGame;
  }

  getModuleByName(name: string): QVModuleBase | undefined {
    return this.modules.find(({ className }) => className === name);
  }

  uploadTallyhub(parts: string[]): void {
    this.statisManager.reportUserEvent([QVConsts.STATIS_USER_EVENT_COMMON_EVENT, parts.join('_')]);
  }

  // --- the way in and the way out

  onRequest(json: string): void {
    this.recordSdkCommunicationLog(json);
    const request = readJson(json);
    if (!request) {
      QVLog.console.error('请仔细阅读文档,消息必须为json字符串类型');
      return;
    }
    const { cmd, data } = fieldsOf(request);
    if (!cmd) {
      QVLog.console.error('cmd为空,请检查是否按照文档规范配置消息');
      return;
    }
    QVLog.console.log('QVSdkManager.onRequest', maskSecrets(json));
    if (!bus().dispatch(String(cmd), data || {})) QVLog.console.warn(`未检测到[${cmd}]监听器`);
  }

  /** Results wait until the game knows the channel, unless they are forced. */
  response(cmd: string, data: object, bForce = false): void {
    if (!this.bChannelInfoResultResponsed && !bForce) {
      QVLog.console.log('尚未发送/c/channelInfoResult，暂存消息', cmd);
      this.responsePending.push({ cmd, data });
      return;
    }
    const text = JSON.stringify({ cmd, data });
    this.responseCallback?.(text);
    this.recordSdkCommunicationLog(text);
  }

  getSdkCommunicationLog(): readonly string[] {
    return this.sdkCommunicationLog;
  }

  recordSdkCommunicationLog(text: string): void {
    if (this.sdkCommunicationLog.length >= LOG_LENGTH) this.sdkCommunicationLog.shift();
    this.sdkCommunicationLog.push(maskSecrets(text));
  }

  // --- the channel

  onCmdGetBaseChannelInfo(): void {
    const info = this.channelInfo.toBaseChannelInfoData();
    this.response(QVConsts.CMD_GET_BASE_CHANNEL_INFO_RESULT, info, true);
  }

  onCmdSetVersion(): void {
    const { waits } = this.channelInfo;
    waitUntil(waits, QVConfig.getNumber('i_channel_info_timeout') / 1000, (bReady) => {
      const flags = waits.getConditionMap().join(',');
      if (bReady) QVLog.console.log('channelInfo准备完毕！触发channelInfoResult');
      else QVLog.console.log(`等待channelInfo超时！直接触发channelInfoResult。flags:${flags}`);
      this._doResponseChannelInfoResult();
    });
  }

  private _doResponseChannelInfoResult(): void {
    this.bChannelInfoResultResponsed = true;
    this.response(QVConsts.CMD_CHANNEL_INFO_RESULT, this.channelInfo.toResponseData());
    for (const { cmd, data } of this.responsePending.splice(0)) this.response(cmd, data);
  }
}
