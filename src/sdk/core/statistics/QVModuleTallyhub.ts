/*
 * Serves the game's statistics commands from the bus: it answers each one at once, then turns it
 * into a row through `sdk().statisManager`. The newer command carries a kind followed by its
 * values, and TYPES picks the table; the older command goes to `reportUserEvent` or
 * `reportPointEvent` instead. Both share one map of open levels, so a level's start stamps the
 * time and its completion appends the seconds played as the last value. Pausing reports the
 * stretch played so far, and resuming restarts the clocks.
 */
import type { QVEvent } from '../bus/QVEvent';
import { bus, serveCommand } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { MODULE_PRIORITY, QVModuleBase } from '../modules/QVModuleBase';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVTools } from '../tools/QVTools';
import { textOf, toArray } from '../tools/values';

const {
  STATIS_USER_ACTION_EVENT_LEVEL_START: LEVEL_START,
  STATIS_USER_ACTION_EVENT_LEVEL_COMPLETE: LEVEL_COMPLETE,
  STATIS_USER_ACTION_EVENT_COMMON_EVENT: COMMON_EVENT,
  STATIS_USER_ACTION_EVENT_VIDEO_POINT_EVENT: VIDEO_POINT,
} = QVConsts;

/** The table for each kind of event. */
const TYPES = new Map<unknown, string>([
  [LEVEL_START, QVConsts.STATIS_TYPE_LEVEL_START_EVENT],
  [LEVEL_COMPLETE, QVConsts.STATIS_TYPE_LEVEL_COMPLETE_EVENT],
  [COMMON_EVENT, QVConsts.STATIS_TYPE_COMMON_EVENT],
  [VIDEO_POINT, QVConsts.STATIS_TYPE_VIDEO_POINT_EVENT],
  [QVConsts.STATIS_USER_ACTION_EVENT_COIN_CHANGE, QVConsts.STATIS_TYPE_COIN_CHANGE_EVENT],
  [QVConsts.STATIS_USER_ACTION_EVENT_ITEM_BUY, QVConsts.STATIS_TYPE_ITEM_BUY],
  [QVConsts.STATIS_USER_ACTION_EVENT_BUY_ACTION, QVConsts.STATIS_TYPE_BUY_ACTION],
]);

/** What stands between a level's name and its duration when it is left for the background. */
const PAUSED = ['2', 'pause', '0', '0', '0', '0', '0', '0'];
/** Seconds; whoever took longer has walked away. */
const LONGEST_PLAY = 10000;

/** Takes the game's statistics, and measures how long each level is played. */
export class QVModuleTallyhub extends QVModuleBase {
  readonly className = 'QVModuleTallyhub';
  /** Since when each open level is being played. */
  readonly gameLevelStartMsgList = new Map<string, number>();

  override init(): void {
    super.init();
    const { CMD_TALLYHUB_SERVER, CMD_POST_TALLYHUB, PRIORITY_NONE } = QVConsts;
    serveCommand(CMD_TALLYHUB_SERVER, MODULE_PRIORITY, (event) => this.onCmdTallyhubServer(event));
    serveCommand(CMD_POST_TALLYHUB, MODULE_PRIORITY, (event) => this.onCmdPostTallyhub(event));
    bus().addListener(QVConsts.CMD_SDK_ON_GAME_RESUME, PRIORITY_NONE, () =>
      this.onCmdSdkOnGameResume(),
    );
    bus().addListener(QVConsts.CMD_SDK_ON_GAME_PAUSE, PRIORITY_NONE, () =>
      this.onCmdSdkOnGamePause(),
    );
  }

  /**
   * The duration is pushed before the row is reported, because `reportUserActionEvent` takes the
   * last value of a completed level as its duration. A kind that TYPES lacks is still answered,
   * but gives no row.
   */
  onCmdPostTallyhub({ data }: QVEvent): void {
    const [kind, ...values] = acknowledge(QVConsts.CMD_POST_TALLYHUB_RESULT, data);
    if (kind === LEVEL_START) this._beginLevel(values[0]);
    if (kind === LEVEL_COMPLETE) values.push(this._endLevel(values[0]));
    tellChannel(kind, values);
    report(kind, values);
  }

  /** The command of the service's older form. */
  onCmdTallyhubServer({ data }: QVEvent): void {
    const values = acknowledge(QVConsts.CMD_TALLYHUB_SERVER_RESULT, data);
    const { statisManager } = sdk();
    if (/tallyhubv7/i.test(statisManager.uploader.uploadUrl)) {
      QVLog.console.warn(`This service takes only ${QVConsts.CMD_POST_TALLYHUB}.`);
      return;
    }
    const [kind, first, second] = values;
    // A point event consists of its first two values only, and touches no level clock.
    if (kind === QVConsts.STATIS_USER_EVENT_POINT_EVENT) {
      statisManager.reportPointEvent(first, second);
      return;
    }
    if (kind === QVConsts.STATIS_USER_EVENT_GAME_LEVEL_START) this._beginLevel(first);
    // Here `values` still has the kind at its head, since `reportUserEvent` writes the whole array
    // into the row.
    if (kind === QVConsts.STATIS_USER_EVENT_GAME_LEVEL_COMPLETE) values.push(this._endLevel(first));
    statisManager.reportUserEvent(values);
  }

  /** Time in the background is not counted. */
  onCmdSdkOnGameResume(): void {
    // Setting a key that the map already holds adds no entry, so the loop ends after one pass
    // while each clock restarts at the present time.
    for (const level of this.gameLevelStartMsgList.keys()) this._beginLevel(level);
  }

  /**
   * The level stays in the map, so resuming can restart it. A level played for 60 seconds, paused,
   * then played for 30 more gives a paused row with 60 and a completed row with 30; the durations
   * have to be added up to get the whole.
   */
  onCmdSdkOnGamePause(): void {
    for (const level of this.gameLevelStartMsgList.keys()) {
      report(LEVEL_COMPLETE, [level, ...PAUSED, this._durationOf(level)]);
    }
  }

  /**
   * The level's text is the key, as in `_endLevel`. Starting a level that is already open replaces
   * its time.
   */
  private _beginLevel(level: unknown): void {
    this.gameLevelStartMsgList.set(textOf(level), QVTools.time());
  }

  private _endLevel(level: unknown): string {
    // Must be read before the entry is deleted, as the start time is gone afterwards.
    const duration = this._durationOf(textOf(level));
    this.gameLevelStartMsgList.delete(textOf(level));
    return duration;
  }

  private _durationOf(level: string): string {
    const seconds = QVTools.secondsSince(this.gameLevelStartMsgList.get(level));
    // Whole seconds, rounded down: 75.9 gives '75', 10000 still counts and 10000.5 gives '0'. NaN
    // fails the comparison, so it gives '0' too.
    return String(seconds <= LONGEST_PLAY ? Math.floor(seconds) : 0);
  }
}

/** Answers the game, and gives a copy of what it has sent. */
function acknowledge(result: string, data: unknown): unknown[] {
  // A copy, because the handlers push a duration onto it and the sender's array must stay as it
  // was.
  const values = [...toArray(data)];
  sdk().response(
    result,
    values.length ? { code: 1, message: '上报成功' } : { code: 0, message: '数据异常' },
  );
  return values;
}

function report(kind: unknown, values: unknown[]): void {
  const type = TYPES.get(kind);
  // The same setting is the prefix that `reportUserActionEvent` compares with, so the two must be
  // built alike.
  const game = QVConfig.getText('s_sdk_tallyhub_server_type_id');
  if (type) sdk().statisManager.reportUserActionEvent(values, `${game}-${type}`);
}

/** Some channels keep statistics of their own. */
function tellChannel(kind: unknown, values: unknown[]): void {
  const tell = (event: unknown[]) => bus().dispatch(QVConsts.CMD_SDK_CHANNEL_TALLYHUB_POST, event);
  if (kind === LEVEL_COMPLETE) tell([kind, values[0]]);
  // Passed on without its kind, and as a copy, so a listener that changes it cannot alter the row
  // reported next.
  if (kind === COMMON_EVENT) tell([...values]);
  if (kind === VIDEO_POINT) tell(['videoPointShow', values[0]]);
}
