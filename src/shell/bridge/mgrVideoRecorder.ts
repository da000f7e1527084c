import { getHost } from '@/engine';
import { Manager } from '@/framework';
import { mgrCop } from '../tables/mgrCop';
import { mgrSdk } from './mgrSdk';
import type { RecorderResult } from './sdkMessages';

declare module '@/framework' {
  interface Messages {
    MSG_VIDEO_RECORDER_STATE_CHANGE: undefined;
  }
}

const RecordStatus = { PRE_RECORD: 1, RECORDING: 2, RECORD_FINISH: 3 } as const;
type RecordStatus = (typeof RecordStatus)[keyof typeof RecordStatus];

/** What the recorder has come to by each code of its answer. Pausing (2) changes nothing. */
const STATUS_BY_CODE: Record<number, RecordStatus | null> = {
  1: RecordStatus.RECORDING,
  2: null,
  3: RecordStatus.RECORDING,
  4: RecordStatus.RECORD_FINISH,
};

const BUTTON_TEXTS: Record<RecordStatus, string> = {
  [RecordStatus.PRE_RECORD]: '可录制',
  [RecordStatus.RECORDING]: '录制中',
  [RecordStatus.RECORD_FINISH]: '可分享',
};

/** Films the screen, where the channel can, so that the player may share it. */
export class mgrVideoRecorder extends Manager {
  static readonly PRE_RECORD = RecordStatus.PRE_RECORD;
  static readonly RECORDING = RecordStatus.RECORDING;
  static readonly RECORD_FINISH = RecordStatus.RECORD_FINISH;

  /** Seconds that a film needs to be shared at all, and to be offered unasked. */
  static readonly minRecordTime = 3;
  static readonly minRecordTimeAuto = 15;
  static readonly maxRecordTime = 60;

  static recordStatus: RecordStatus = RecordStatus.PRE_RECORD;
  static bRecordVideo = false;
  static recordGameVideoActioningName = '';

  /** Seconds filmed before the last pause, and the moment from which on more are added. */
  private static _recorded = 0;
  private static _runsSince: number | null = null;

  static override onLoad(): void {
    super.onLoad();
    this.registerListeners({ MSG_SDK_RECORD_GAME_VIDEO_RESULT: this.onMsgRecordResult });
  }

  static get lastRecordVideoTime(): number {
    const since = mgrVideoRecorder._runsSince;
    return mgrVideoRecorder._recorded + (since === null ? 0 : now() - since);
  }

  static getLastRecordVideoTime(): number {
    return mgrVideoRecorder.lastRecordVideoTime;
  }

  static tryStartRecordGameVideo(seconds = 60): void {
    const { recordStatus, recordGameVideoActioningName } = mgrVideoRecorder;
    const text = 'mgrRecord.tryStartRecordGameVideo===';
    getHost().log('log', text, recordStatus, recordGameVideoActioningName);
    if (recordStatus !== RecordStatus.RECORDING) mgrVideoRecorder.startRecordGameVideo(seconds);
  }

  static startRecordGameVideo(seconds = 60): void {
    mgrVideoRecorder._recorded = 0;
    mgrVideoRecorder._runsSince = null;
    mgrVideoRecorder._act('start', seconds);
    mgrVideoRecorder.bRecordVideo = true;
  }

  static pauseRecordGameVideo(): void {
    mgrVideoRecorder._act('pause');
    mgrVideoRecorder.bRecordVideo = false;
  }

  static resumeRecordGameVideo(): void {
    mgrVideoRecorder._act('resume');
    mgrVideoRecorder.bRecordVideo = true;
  }

  static stopRecordGameVideo(): void {
    mgrVideoRecorder._act('stop');
    mgrVideoRecorder.bRecordVideo = false;
  }

  private static _act(action: 'start' | 'pause' | 'resume' | 'stop', seconds?: number): void {
    mgrSdk.recordGameVideo(action, true, seconds);
    mgrVideoRecorder.recordGameVideoActioningName = action;
  }

  static setRecordStatus(status: RecordStatus): void {
    mgrVideoRecorder.recordStatus = status;
    this.sendMsg('MSG_VIDEO_RECORDER_STATE_CHANGE');
  }

  static getRecordStatus(): RecordStatus {
    return mgrVideoRecorder.recordStatus;
  }

  // --- the button that films, in the hub and in the pause dialog

  static getButtonText(): string {
    return BUTTON_TEXTS[mgrVideoRecorder.recordStatus];
  }

  /** Starts the film, ends it or shares it, whichever comes next. */
  static onButtonTapped(): void {
    const { recordStatus } = mgrVideoRecorder;
    if (recordStatus === RecordStatus.PRE_RECORD) mgrVideoRecorder.tryStartRecordGameVideo();
    else if (recordStatus === RecordStatus.RECORDING) mgrVideoRecorder.stopRecordGameVideo();
    else {
      mgrSdk.shareGameVideo();
      mgrVideoRecorder.setRecordStatus(RecordStatus.PRE_RECORD);
    }
  }

  static canVideoShare(): boolean {
    const { recordStatus, lastRecordVideoTime, minRecordTimeAuto } = mgrVideoRecorder;
    return recordStatus === RecordStatus.RECORD_FINISH && lastRecordVideoTime >= minRecordTimeAuto;
  }

  static isOpenVideoRecord(): boolean {
    return mgrVideoRecorder.isCopOpenVideoRecord();
  }

  static isCopOpenVideoRecord(): boolean {
    return mgrCop.getNumberValue('b_record_video') === 1;
  }

  /** Time counts only while the recorder says that it films. */
  static onMsgRecordResult({ code = 0 }: RecorderResult): void {
    const bRuns = code === 1 || code === 3;
    mgrVideoRecorder._recorded = mgrVideoRecorder.lastRecordVideoTime;
    mgrVideoRecorder._runsSince = bRuns ? now() : null;
    const status = code in STATUS_BY_CODE ? STATUS_BY_CODE[code] : RecordStatus.PRE_RECORD;
    if (status) mgrVideoRecorder.setRecordStatus(status);
  }
}

const now = () => getHost().clock.now();
