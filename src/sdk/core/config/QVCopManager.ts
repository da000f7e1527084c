import { bus } from '../bus/QVEventDispatcher';
import { QVConsts } from '../consts/QVConsts';
import { offerSection } from '../debug/sections';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVTimer } from '../services/QVTimer';
import { QVTools } from '../tools/QVTools';
import {
  type Fields,
  fieldsOf,
  integerOf,
  isAbsent,
  isTable,
  memberOf,
  textOf,
} from '../tools/values';
import { CopSimulation } from './CopSimulation';
import { QVConfig } from './QVConfig';

/** Keeps the channel's information back while the first request is on its way. */
const FLAG = 'cop';
const SECTION_PRIORITY = 10;
const STRATEGIES = 't_sdk_cop_strategy_setting';

/** The remote configuration: the server's answer over the local default, and a tester's strategy over both. */
export class QVCopManager extends CopSimulation {
  localCop: Fields = {};
  serverCop: Fields = {};
  cop: Fields = {};
  copStrategySetting: Fields = {};
  private _bAnswered = false;

  init(): void {
    this.loadRecord();
    this.localCop = QVTools.jsonValToStr(fieldsOf(QVConfig.get('t_sdk_cop_default_cop')));
    this.processCop();
    this.requestServerCop(false);
    offerSection('cop', SECTION_PRIORITY);
  }

  // --- asking

  /** As the server knows the game; 0 where there is no server to ask. */
  private get _gameId(): number {
    return QVConfig.getText('s_sdk_cop_addr') ? integerOf(QVConfig.get('s_sdk_cop_game_id')) : 0;
  }

  /** The server has yet to say what it wants. */
  isAwaited(): boolean {
    return !!this._gameId && !this._bAnswered;
  }

  requestServerCop(bRetry: boolean): void {
    const gameid = this._gameId;
    if (!gameid) {
      QVLog.console.log('禁用cop');
      return;
    }
    const { channelInfo } = sdk();
    if (!bRetry) channelInfo.addPreparationFlag(FLAG);
    const { url, params } = this._simulate(QVConfig.getText('s_sdk_cop_addr'));
    const ending = (handle: (text: string) => void) => (text: string) => {
      if (!bRetry) channelInfo.removePreparationFlag(FLAG);
      handle(text);
    };
    QVTools.httpGetJson({
      url,
      params: {
        gameid,
        qudao: integerOf(QVConfig.get('s_sdk_cop_channel_id')),
        version: integerOf(QVConfig.get('s_sdk_cop_version')),
        uid: /^\w+$/.test(channelInfo._sdkUserId) ? channelInfo._sdkUserId : '',
        ...params,
      },
      success: ending((text) => this._onReply(text)),
      fail: ending((reason) => this._onFailure(reason)),
    });
  }

  /** After nonsense the server is not asked again, but what it wants stays unknown. */
  private _onReply(text: string): void {
    const { statisManager } = sdk();
    let answer: unknown;
    try {
      answer = JSON.parse(text);
      statisManager.reportCopSuccess();
    } catch (error) {
      QVLog.console.warn('QVCopManager.requestServerCop got no JSON', error);
      statisManager.reportCopFail((error as Error).message);
    }
    this.serverCop = fieldsOf(answer);
    // Not before: the service that takes these reports may be named in this very answer.
    this._bAnswered = this.serverCop === answer;
    this.processCop();
    this.triggerCopInfoResult();
  }

  private _onFailure(reason: string): void {
    const seconds = QVConsts.COP_RETRY_TIME_SEC;
    QVLog.console.warn('QVCopManager.requestServerCop failed:', reason);
    sdk().statisManager.reportCopFail('timeout');
    QVTimer.callLater(seconds, () => {
      QVLog.console.log(`QVCopManager.requestServerCop 失败后，等待${seconds}秒重新请求cop`);
      this.requestServerCop(true);
    });
  }

  // --- merging

  processCop(): void {
    const cop = { ...this.localCop, ...converted(this.serverCop) };
    this.copStrategySetting = fieldsOf(cop[STRATEGIES] || QVConfig.get(STRATEGIES));
    const name = this.useCopStrategyName;
    const strategy = name && memberOf(this.copStrategySetting, name);
    if (strategy) this.setUseStrategyName(name);
    this.cop = { ...cop, ...converted(fieldsOf(strategy)) };
    sdk().channelInfo.copInfo = JSON.stringify({
      ...this.cop,
      cop_game_id: QVConfig.get('s_sdk_cop_game_id') || 'unknown',
      cop_channel_id: QVConfig.get('s_sdk_cop_channel_id') || 'unknown',
      cop_version: QVConfig.get('s_sdk_cop_version') || 'unknown',
    });
    QVConfig.updateValueByCop(this.cop);
    bus().dispatch(QVConsts.CMD_SDK_ON_COP_CHANGED, {});
  }

  triggerCopInfoResult(): void {
    sdk().response(QVConsts.CMD_COP_INFO_RESULT, {
      copInfo: sdk().channelInfo.copInfo,
      referenceBannerHeight: QVConfig.getNumber(
        'i_sdk_adv_reference_banner_height',
        QVConsts.DEFAULT_REFERANCE_BANNER_HEIGHT,
      ),
    });
  }

  // --- reading

  get(key: string, otherwise?: unknown): unknown {
    return memberOf(this.cop, key) ?? otherwise;
  }

  getNumberValue(key: string, otherwise?: unknown): number {
    return Number.parseFloat(textOf(this.get(key, otherwise))) || 0;
  }

  getNumberValueInRange(key: string, otherwise: unknown, min: number, max: number): number {
    return QVTools.clampf(this.getNumberValue(key, otherwise), min, max);
  }

  getBooleanValue(key: string, otherwise?: unknown): boolean {
    return textOf(this.get(key, otherwise)) === '1';
  }
}

/** The server writes every value as a text; the key's first letter tells what it stands for. */
function converted(values: Fields): Fields {
  const given = Object.entries(values).filter(([, value]) => !isAbsent(value));
  return Object.fromEntries(given.map(([key, value]) => [key, convert(key, value)]));
}

function convert(key: string, value: unknown): unknown {
  if (key.startsWith('i_')) {
    const number = Number.parseFloat(textOf(value));
    return Number.isFinite(number) ? number : value;
  }
  if (!key.startsWith('t_') || isTable(value)) return value;
  try {
    return JSON.parse(String(value));
  } catch {
    QVLog.console.log('processCop error --key:', key, value);
    return '';
  }
}
