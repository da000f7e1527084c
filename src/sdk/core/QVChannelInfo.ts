/*
 * Keeps what a channel offers and who the player is, and turns that into two messages for the
 * game: a short one for the loading scene and a full one. The inherited fields are filled from
 * outside; `toResponseData` first lets the remote configuration narrow them, writing the outcome
 * back into the object, and then copies them by the names in `TOLD`. What is still awaited is held
 * in `waits`, whose methods are lent out as members of this class.
 */
import { ChannelFields, type JumpEntry } from './ChannelFields';
import { QVConfig } from './config/QVConfig';
import { offerSection } from './debug/sections';
import { lend } from './lend';
import { sdk } from './run';
import { QVLog } from './services/QVLog';
import { QVTimer } from './services/QVTimer';
import { QVWaitTool } from './services/QVWaitTool';
import type { Fields } from './tools/values';

/**
 * Read from a fresh instance, so a field added to `ChannelFields` is told to the game without
 * further work, while those declared in `QVChannelInfo` are not. `_channelUserId` loses its
 * underscore and is then read through the getter.
 */
const TOLD = Object.keys(new ChannelFields()).map((name) => name.replace(/^_/, ''));

/** What a channel offers can be switched off by these, never on. */
const SWITCHES = [
  ['isJumpLeisureEnabled', 'i_sdk_moreWonderful_mode'],
  ['isSupportInstallShortcut', 'i_sdk_installShortcut_mode'],
  ['isSupportRecommendationBtn', 'i_sdk_moregame_mode'],
  ['isSupportJumpList', 'i_sdk_jumplist_mode'],
  ['isSupportVibrate', 'i_sdk_phone_vibrate'],
  ['isSupportOpenUrl', 'i_sdk_support_open_url'],
  ['isSupportRecordShare', 'i_sdk_support_record_share'],
] as const;

/** Seconds from a new id of the player to its report. */
const REPORT_DELAY = 1;

type OpenIdGetter = (done: (openId: string | null, error?: string) => void) => void;

/** What the channel offers, who the player is, and what is still being found out about both. */
export class QVChannelInfo extends ChannelFields {
  channelName = 'default';
  equipmentModel = '';
  platformVersionMessage = '';
  osVersionMessage = '';
  _sdkUserId = '';
  isSupportColorSign = false;
  getChannelOpenIdFunc: OpenIdGetter | null = null;
  /**
   * Has to stand above the lent members, because field initialisers run from top to bottom.
   */
  readonly waits = new QVWaitTool();
  readonly isReady = lend(this.waits, 'ok');
  readonly getPreparationFlags = lend(this.waits, 'getConditionMap');
  readonly addPreparationFlag = lend(this.waits, 'addCondition');
  readonly removePreparationFlag = lend(this.waits, 'removeCondition');

  constructor() {
    super();
    offerSection('channelInfo');
  }

  get channelUserId(): string {
    return this._channelUserId;
  }

  /**
   * Setting the same id again does nothing, and an empty id is stored without a report. The report
   * reads the id when the delay is over: with A and then B set within the second, a report planned
   * for A carries B.
   */
  set channelUserId(id: string) {
    if (id === this._channelUserId) return;
    this._channelUserId = id;
    const report = () => sdk().statisManager.reportUserChannelId(this._channelUserId);
    if (id) QVTimer.callLater(REPORT_DELAY, report);
  }

  /** The little that the loading scene needs. */
  toBaseChannelInfoData(): Fields {
    // Both are called without their object, so they must not rely on `this`.
    const { getNumber, getText } = QVConfig;
    return {
      gameName: getText('s_game_name'),
      gameLanguage: this.gameLanguage,
      channelName: this.channelName,
      appName: this.appName,
      isShowLicenceInfo: getNumber('i_sdk_licence_info_mode') === 1,
      licenceInfo: getText('s_sdk_licence_info').replace(/\/n/g, '\n'),
      isShowAgeLevelInfo: getNumber('i_sdk_age_level_info_mode') !== 0,
      isStartGameByTouch: getNumber('i_sdk_start_game_by_touch') === 1,
      isSupportUserCloudStorage: this.isSupportUserCloudStorage,
      ageLevelInfo: getText('s_sdk_age_level_info') || undefined,
    };
  }

  toResponseData(): Fields {
    const heightKey = 'i_sdk_adv_reference_banner_height';
    // The present height is the fallback, so a configured value stays in force if the key is
    // missing later.
    this.referenceBannerHeight = QVConfig.getNumber(heightKey, this.referenceBannerHeight);
    this.customerServiceInfo = QVConfig.get('t_customer_service_info');
    // The configuration is asked only about flags that are on, and 0 turns them off. Since the
    // result is stored, a flag that went off stays off in later calls until something sets it
    // again.
    for (const [flag, key] of SWITCHES) this[flag] &&= QVConfig.getNumber(key) !== 0;
    return {
      ...Object.fromEntries(TOLD.map((name) => [name, Reflect.get(this, name)])),
      appName: this.appName.toLowerCase(),
      jumpInfo: this.jumpInfo.filter(isWhole).map(completed),
    };
  }
}

/**
 * Both parts must be truthy, so an index of 0 or an empty url drops the entry with a warning.
 */
function isWhole(entry: JumpEntry): boolean {
  if (entry.index && entry.url) return true;
  QVLog.console.warn('QVChannelInfo.toResponseData jump data error!', entry);
  return false;
}

/**
 * Gives the game the same five fields for an entry. The defaults replace undefined, not null.
 */
function completed({ index, url, rewards = [], bReceived = false, appName = '' }: JumpEntry) {
  return { index, url, rewards, bReceived, appName };
}
