/*
 * Lays out the rows for the service's tables and passes them to the uploader. The SDK's own rows
 * are mostly a common head, their values and the versions; the game's rows are merged with the
 * SDK's columns by position and counted in the tallies first. The start time and source are only
 * read here, so they must be filled in before the game's start is reported. Online time is sent at
 * once, and the other rows are queued.
 */
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVTools } from '../tools/QVTools';
import { integerOf, textOf } from '../tools/values';
import type { StatisTallies } from './StatisTallies';
import type { StatisUploader } from './StatisUploader';

/** The columns that the SDK fills in a row of the game's, by table. The game's values take those between. */
const HEADER_COLUMNS: Record<string, number[]> = {
  [QVConsts.STATIS_TYPE_COIN_CHANGE_EVENT]: [0, 1, 2, 7, 8, 9],
  [QVConsts.STATIS_TYPE_COMMON_EVENT]: [0, 1, 2, 6, 7, 8],
  [QVConsts.STATIS_TYPE_LEVEL_START_EVENT]: [0, 1, 2, 5, 6, 7],
  [QVConsts.STATIS_TYPE_LEVEL_COMPLETE_EVENT]: [0, 1, 2, 11, 12, 13, 14],
  [QVConsts.STATIS_TYPE_ITEM_BUY]: [0, 1, 2, 6, 7, 8],
  [QVConsts.STATIS_TYPE_BUY_ACTION]: [0, 1, 2, 6, 7, 8],
  [QVConsts.STATIS_TYPE_VIDEO_POINT_EVENT]: [0, 1, 2, 5, 6, 7],
};

/** A point event's id and parameter have two bytes each. */
const LARGEST_POINT = 65535;
const POINTS_PER_CATEGORY = 1000;

/**
 * Called without its object, so `getText` must not depend on `this`.
 */
const { getText } = QVConfig;

export const timeText = () => QVTools.formatDate(QVTools.dateOf(), 'yyyy-MM-dd HH:mm:ss');
/**
 * Read anew on each call, so a changed setting shows in the next row. Columns expect this order.
 */
export const versions = () => [getText('s_sdk_cop_version'), getText('s_sdk_version')];

/** The rows of each of the service's tables. Their columns are fixed there, the empty ones too. */
export class StatisRows {
  gameStartTimeFormattedStr = '';
  gameStartSourceMsg = '';

  constructor(
    private readonly _uploader: StatisUploader,
    private readonly _tallies: StatisTallies,
  ) {}

  /** How most rows begin. */
  head(): string[] {
    // These three values fill positions 0, 1 and 2, with which each list in HEADER_COLUMNS begins.
    // One more here would shift the columns of every row built on it.
    return [timeText(), this._uploader.channelInfoUuid, ''];
  }

  private _reportRow(type: string, values: unknown[]): void {
    this._uploader._report(this._uploader.typeidOf(type), [...this.head(), ...values]);
  }

  // --- the SDK's own events

  reportGameStart(): void {
    // `head` is not used: the first column is when the game started, not the present time.
    const { appName, osVersionMessage, equipmentModel, platformVersionMessage } = sdk().channelInfo;
    const [copVersion, sdkVersion] = versions();
    this._uploader._report(this._uploader.typeidOf(QVConsts.STATIS_TYPE_BASE_INFO), [
      ...[this.gameStartTimeFormattedStr, this._uploader.channelInfoUuid, '', '', ''],
      ...[getText('s_game_name'), getText('s_sdk_cop_game_id'), appName],
      ...[getText('s_sdk_cop_channel_id'), copVersion, osVersionMessage, 'gameStart', ''],
      ...[sdkVersion, equipmentModel, this.gameStartSourceMsg, platformVersionMessage],
    ]);
  }

  reportOnlineTime(seconds: number): void {
    // The seconds are made text here, because this path does not convert values as `_report` does.
    const row = [...this.head(), this.gameStartTimeFormattedStr, String(seconds), ...versions()];
    this._uploader.uploadToServerRightNow(
      this._uploader.typeidOf(QVConsts.STATIS_TYPE_ONLINE_TIME),
      row,
    );
  }

  reportUserChannelId(channelUserId: string): void {
    const channel = [getText('s_sdk_cop_version'), getText('s_sdk_cop_channel_id')];
    this._reportRow(QVConsts.STATIS_TYPE_USER_MESSAGE, [
      ...channel,
      '',
      '',
      '',
      '1',
      channelUserId,
    ]);
  }

  reportCopSuccess(): void {
    this.reportCopResult('success');
  }

  reportCopFail(error: string): void {
    this.reportCopResult('filed', error);
  }

  reportCopResult(result: string, error = ''): void {
    const values = ['coprequest', result, ...versions(), error, ''];
    this._reportRow(QVConsts.STATIS_TYPE_COP_REQUEST, values);
  }

  // --- payments

  reportPayRequest(): void {
    // No product or price is given yet; empty texts hold their columns.
    this.reportPayResult('', '', 'requestPay');
  }

  reportPaySuccess(productId: string, cents?: number): void {
    this.reportPayResult(productId, priceOf(cents), 'success');
  }

  reportPayCancel(productId: string, cents?: number): void {
    this.reportPayResult(productId, priceOf(cents), 'cancel');
  }

  reportPayFail(productId: string, cents?: number): void {
    this.reportPayResult(productId, priceOf(cents), 'failed');
  }

  reportPayResult(productId: string, price: string, result: string): void {
    const values = [sdk().channelInfo.channelName, productId, price, result, ...versions()];
    this._reportRow(QVConsts.STATIS_TYPE_PAY_INFO, values);
  }

  // --- the game's events

  /** @param values a level's end has its duration as the last of them */
  reportUserActionEvent(values: readonly unknown[], typeid: string): void {
    const prefix = `${getText('s_sdk_tallyhub_server_type_id')}-`;
    // The prefix is added to each known type rather than cut from the id, so dashes within either
    // part do no harm.
    const type = Object.keys(HEADER_COLUMNS).find((type) => prefix + type === typeid);
    if (!type) {
      // An empty row is announced on the bus but not queued.
      this._uploader._report(typeid, []);
      return;
    }
    // Must see the values with the duration still at their end. The row counts even if the
    // uploader then declines it.
    this._tallies.countEvent(type, values);
    const data = [...values];
    // The duration moves from the game's data to the header, where it takes position 11, after the
    // three of the head. That is why this table's list has seven positions and the others six.
    const duration = type === QVConsts.STATIS_TYPE_LEVEL_COMPLETE_EVENT ? [data.pop()] : [];
    const header = [...this.head(), ...duration, ...versions(), sdk().channelInfo.copChannelId];
    this._uploader._report(typeid, this.rebuildData(HEADER_COLUMNS[type], header, data));
  }

  /** The header's values stand at their positions; the data fills the gaps, and what is left of it follows. */
  rebuildData(positions: readonly number[], header: readonly unknown[], data: readonly unknown[]) {
    const row = [...data];
    // Positions must ascend, since each insertion shifts what follows. For [0, 1, 2, 5, 6, 7] and
    // the data a, the head fills 0 to 2, a stands at 3, an empty text at 4, and the rest of the
    // header at 5 to 7. With the data a, b, c, the last one ends up at 8.
    for (const [i, position] of positions.entries()) {
      // Without the padding, `splice` past the end would append the value too early.
      while (row.length < position) row.push('');
      row.splice(position, 0, header[i]);
    }
    return row;
  }

  reportJumpGame(a: unknown, b: unknown, c: unknown, d: unknown, targetIconId: string): void {
    const indexes = getText('s_sdk_jump_game_statis_game_indexes').split(';');
    const typeid = getText('s_sdk_tallyhub_server_jump_game_type_id');
    // Only the part before the first underscore is compared: '12_3' is reported if the list has
    // '12'. The table's id is taken from the settings as it stands.
    if (indexes.includes(targetIconId.split('_')[0]))
      this._uploader._report(typeid, [a, b, c, d, targetIconId]);
    else QVLog.debug('QVStatisManager.reportJumpGame: not asked for', targetIconId);
  }

  // --- the service's older form

  reportUserEvent(values: readonly unknown[]): void {
    const { channelName } = sdk().channelInfo;
    this._reportRow(QVConsts.STATIS_TYPE_USER_EVENT, [...values, ...versions(), channelName]);
  }

  reportPointEvent(eventId: unknown, param: unknown): void {
    // Values out of range are moved to the nearest limit: 70000 becomes 65535 and -5 becomes 0.
    // The category is then judged by the limited id.
    const point = [eventId, param].map((value) =>
      QVTools.clampf(integerOf(value), 0, LARGEST_POINT),
    );
    if (!this._checkPointEventSwitch(point[0])) return;
    const userId = sdk().channelInfo._sdkUserId;
    // For an id of digits, an underscore, two characters, twenty more, an underscore and digits,
    // only the twenty are kept. An id of another shape is used whole.
    const shortId = /^\d+_..(.{20})_\d+$/.exec(userId)?.[1] ?? userId;
    // This table has a row of its own shape, without the common head.
    const row = [shortId, getText('s_sdk_cop_channel_id'), ...point.map(textOf)];
    this._uploader._report(this._uploader.typeidOf(QVConsts.STATIS_TYPE_POINT_EVENT), row);
    this._tallies.countPoint(point[0], point[1]);
  }

  _checkPointEventSwitch(eventId: number): boolean {
    const open = getText('s_sdk_tallyhub_point_event_open_category_ids');
    // With 1000 points to a category, ids 12000 to 12999 belong to '12'. Entries are compared as
    // text, so '012' or a space beside the number would not match.
    const bOpen = open.split(';').includes(String(Math.floor(eventId / POINTS_PER_CATEGORY)));
    if (!bOpen) QVLog.debug('QVStatisManager.reportPointEvent: open are only', open);
    return bOpen;
  }
}

/**
 * Cents to a price with two decimals: 1250 gives '12.50', and an omitted amount '0.00'.
 */
const priceOf = (cents = 0) => (cents / 100).toFixed(2);
