/*
 * Turns three events of the bus into statistics rows. The game's start is reported once its
 * preparation flags are met or the patience has run out, and an upload is tried right behind it.
 * Start and resume stamp `gameLastResumeTime`, and a pause reports the whole seconds since that
 * stamp, both as a row and as an event on the bus. Nothing is reported before `listen` has hooked
 * the handlers up.
 */
import { bus } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { lend } from '../lend';
import { QVLog } from '../services/QVLog';
import { QVWaitTool, waitUntil } from '../services/QVWaitTool';
import { QVTools } from '../tools/QVTools';
import { type StatisRows, timeText } from './StatisRows';
import type { StatisUploader } from './StatisUploader';

/** Seconds in front of the game: less is no visit, more is a clock that was changed. */
const SHORTEST_VISIT = 5;
const LONGEST_VISIT = 86400;

/** Reports when the game starts, and for how long it is in front. */
export class StatisVisit {
  /** What the row of the game's start waits for. */
  readonly gameStartDataPreparationFlags = new QVWaitTool();
  readonly isReady = lend(this.gameStartDataPreparationFlags, 'ok');
  readonly getPreparationFlags = lend(this.gameStartDataPreparationFlags, 'getConditionMap');
  readonly addPreparationFlag = lend(this.gameStartDataPreparationFlags, 'addCondition');
  readonly removePreparationFlag = lend(this.gameStartDataPreparationFlags, 'removeCondition');
  gameLastResumeTime: number | null = null;

  constructor(
    private readonly _uploader: StatisUploader,
    private readonly _rows: StatisRows,
  ) {}

  listen(): void {
    const on = (type: string, handler: () => void) =>
      bus().addListener(type, QVConsts.PRIORITY_NONE, handler);
    on(QVConsts.CMD_SDK_ON_GAME_START, () => this.onCmdSdkOnGameStart());
    on(QVConsts.CMD_SDK_ON_GAME_PAUSE, () => this.onCmdSdkOnGamePause());
    on(QVConsts.CMD_SDK_ON_GAME_RESUME, () => this.onCmdSdkOnGameResume());
  }

  // --- the start

  setGameStartSourceMsg(text: string): void {
    this._rows.gameStartSourceMsg = text;
  }

  onCmdSdkOnGameStart(): void {
    // Both times are taken before the wait, so the visit counts from the start itself, however
    // long the flags take.
    this._rows.gameStartTimeFormattedStr = timeText();
    this.gameLastResumeTime = QVTools.time();
    // The setting is in milliseconds: 3000 gives a patience of 3 seconds.
    const patience = QVConfig.getNumber('i_game_start_ready_timeout') / 1000;
    waitUntil(this.gameStartDataPreparationFlags, patience, (bReady) => {
      if (!bReady) QVLog.console.log('QVStatisManager starts without', this.getPreparationFlags());
      this._rows.reportGameStart();
      this._uploader.tryUploadToServer();
    });
  }

  // --- time in front of the game

  onCmdSdkOnGameResume(): void {
    this.gameLastResumeTime = QVTools.time();
  }

  /** The page may not come back. */
  onCmdSdkOnGamePause(): void {
    // Stands before the early returns, so that the record is saved even when the pause reports no
    // visit.
    this._uploader.saveRecord();
    if (this.gameLastResumeTime === null) {
      QVLog.console.warn('QVStatisManager.onCmdSdkOnGamePause before the start');
      return;
    }
    const seconds = QVTools.time() - this.gameLastResumeTime;
    // Exactly 5 seconds are still no visit, exactly 86400 still are one.
    if (seconds <= SHORTEST_VISIT || seconds > LONGEST_VISIT) return;
    // Without a new stamp, a second pause with no resume in between would report the same seconds
    // again.
    this.gameLastResumeTime = QVTools.time();
    this._rows.reportOnlineTime(Math.floor(seconds));
    const eventId = QVConfig.get('s_sdk_miniplay_user_play_game_time_event_id');
    bus().dispatch(QVConsts.CMD_SDK_CHANNEL_TALLYHUB_POST, [eventId, Math.floor(seconds)]);
  }
}
