import { AppEvent, app, getHost } from '@/engine';
import { type DialogBase, Manager, qv, Timer } from '@/framework';
import { above } from '../above';
import {
  copyRecord,
  type GameRecord,
  isChangedElsewhere,
  isOfNewerGame,
  keepAside,
  parseRecord,
  RECORD_VERSION,
  readNewerRecord,
  readRecord,
  writeRecord,
} from './recordStore';

declare module '@/framework' {
  interface Messages {
    /** The record was replaced by the one that the server kept, or another tab wrote. */
    MSG_RECORD_UI_REFRESH: undefined;
    /** What the server keeps for the player: a record as text, empty when there is none. */
    MSG_SDK_RECORD_GET: { userData: string };
  }
}

/** Where a logged-in player's record is kept besides this machine. */
export interface RecordServer {
  /** Answered by `MSG_SDK_RECORD_GET`. */
  getServerRecord(): void;
  saveServerRecord(text: string): void;
}

/** Seconds between two writes to the storage, and to the server. */
const FLUSH_SPAN = 1;
const SERVER_SPAN = 60;

/** Starting the game already stores a few things; progress begins with the first stage that is won. */
const hasPlayed = () => Object.values(above.stageKinds).some((kind) => kind.getPassCount()[0] > 0);

const freshRecord = (): GameRecord => ({ __age__: 0, __version__: RECORD_VERSION });

/** Keeps what the game remembers between runs. Each manager that remembers something owns one member. */
export class mgrRecord extends Manager {
  static record: GameRecord = freshRecord();
  /** A change has yet to be written. */
  static bNeedFlush = false;
  static bNeedUpdateServer = false;
  /** `MSG_RECORD_RESET` brings what another tab has saved: what is being played goes on. */
  static bFollowsOtherTab = false;

  private static _server: RecordServer | null = null;
  private static _bDebugBanWrite = false;
  private static _loginId = '';
  /** The server has yet to say what it keeps for this player. */
  private static _bServerAsked = false;
  /** What the server keeps is not to be written over: it is in question, or a newer game's. */
  private static _bServerSpared = false;
  /** Asks the player which record to keep, until he answers. */
  private static _askAgain: (() => void) | null = null;
  private static _timerRef: Timer | null = null;
  private static _bWriteFailed = false;
  private static _bHidden = false;

  static setServer(server: RecordServer): void {
    mgrRecord._server = server;
  }

  static override onLoad(): void {
    super.onLoad();
    mgrRecord._bHidden = false;
    mgrRecord._readRecord();
    Timer.callLoop(FLUSH_SPAN, () => mgrRecord._tryFlush(), true);
    app.events.on(AppEvent.hidden, mgrRecord._onHidden, mgrRecord);
    app.events.on(AppEvent.shown, mgrRecord._onShown, mgrRecord);
    this.registerListeners({
      MSG_SDK_RECORD_GET: this.onMsgRecordGet,
      // A question goes with its scene.
      MSG_WARP_SCENE_COMPLETED: () => mgrRecord._askAgain?.(),
    });
  }

  /** The live object, not a copy; nothing when the owner has stored nothing yet. */
  static getData<T = unknown>(key: string): T | undefined {
    return mgrRecord.record[key] as T | undefined;
  }

  /** Written within a second. */
  static setData(key: string, value: unknown): void {
    mgrRecord.record[key] = value;
    mgrRecord.record.__age__ = (mgrRecord.record.__age__ || 0) + 1;
    mgrRecord._requestFlush();
  }

  static resetRecord(): void {
    mgrRecord.record = freshRecord();
    mgrRecord._requestFlush();
    this.sendMsg('MSG_RECORD_RESET');
  }

  /** Writes at once, here and to the server. */
  static forceRecord(): void {
    if (!mgrRecord._loginId) getHost().log('log', 'mgrRecord.forceRecord, no login id');
    if (!mgrRecord._loginId || mgrRecord._bServerAsked || mgrRecord._bServerSpared) {
      mgrRecord._flush();
      return;
    }
    mgrRecord.record.loginId = mgrRecord._loginId;
    mgrRecord._flush();
    mgrRecord.saveServerRecord();
  }

  /** Developers stop all further writing with it. */
  static _setDebugBanWrite(bBan: boolean): void {
    mgrRecord._bDebugBanWrite = bBan;
  }

  // --- storage

  private static _readRecord(): void {
    const record = readRecord();
    if (!record) {
      mgrRecord.resetRecord();
      return;
    }
    mgrRecord.record = record;
    copyRecord();
  }

  private static _requestFlush(): void {
    if (!mgrRecord._bDebugBanWrite) mgrRecord.bNeedFlush = true;
  }

  /** A page that nobody looks at leaves the record to the tab that is played. */
  private static _tryFlush(): void {
    if (mgrRecord._bHidden && isChangedElsewhere()) return;
    mgrRecord._followOtherTab();
    if (mgrRecord.bNeedFlush) mgrRecord._flush();
  }

  /** What could not be written is tried again with the next tick. */
  private static _flush(): void {
    if (mgrRecord._followOtherTab() && !mgrRecord.bNeedFlush) return;
    const bWritten = writeRecord(mgrRecord.record);
    if (!bWritten && !mgrRecord._bWriteFailed)
      getHost().log('warn', '警告] mgrRecord 存档写入失败！');
    mgrRecord._bWriteFailed = !bWritten;
    mgrRecord.bNeedFlush = !bWritten;
    if (bWritten) mgrRecord.bNeedUpdateServer = true;
  }

  /** True when another tab has written meanwhile, and its record is this one's now. */
  private static _followOtherTab(): boolean {
    const newer = readNewerRecord(mgrRecord.record);
    if (!newer) return false;
    mgrRecord.record = newer.record;
    mgrRecord.bFollowsOtherTab = true;
    mgrRecord._announceReplacement();
    mgrRecord.bFollowsOtherTab = false;
    // What managers store just for having read it is no news, or two tabs would answer each other for ever.
    mgrRecord.bNeedFlush = newer.bAdded;
    return true;
  }

  /** The page may not come back. */
  private static _onHidden(): void {
    mgrRecord._tryFlush();
    mgrRecord._bHidden = true;
    if (!mgrRecord._bWriteFailed) copyRecord();
  }

  private static _onShown(): void {
    mgrRecord._bHidden = false;
    mgrRecord._followOtherTab();
  }

  // --- server

  static getLoginId(): string {
    return mgrRecord._loginId;
  }

  static setLoginId(loginId: string): void {
    mgrRecord._loginId = loginId;
    mgrRecord._bServerSpared = false;
    mgrRecord._askAgain = null;
    if (!loginId) return;
    mgrRecord._askServer();
    mgrRecord._timerRef?.stop();
    mgrRecord._timerRef = Timer.callLoop(SERVER_SPAN, () => mgrRecord._tryUpdateServer(), true);
  }

  private static _askServer(): void {
    mgrRecord._bServerAsked = true;
    mgrRecord._server?.getServerRecord();
  }

  static saveServerRecord(): void {
    const copy = qv.clone(mgrRecord.record);
    copy.offline_arena = null;
    copy.offline_part_rank = null;
    mgrRecord._server?.saveServerRecord(JSON.stringify(copy));
  }

  private static _tryUpdateServer(): void {
    if (!mgrRecord._loginId || mgrRecord._bServerSpared) return;
    if (mgrRecord._bServerAsked) {
      mgrRecord._askServer();
      return;
    }
    if (!mgrRecord.bNeedUpdateServer) return;
    mgrRecord.bNeedUpdateServer = false;
    mgrRecord.saveServerRecord();
  }

  static onMsgRecordGet({ userData }: { userData: string }): void {
    mgrRecord._bServerAsked = false;
    mgrRecord._bServerSpared = isOfNewerGame(userData);
    if (mgrRecord._bServerSpared) return;
    const copy = parseRecord(userData);
    const local = mgrRecord.record;
    if (!copy) {
      mgrRecord._claimLocalRecord();
    } else if (copy.loginId && copy.loginId !== local.loginId) {
      if (!local.loginId && hasPlayed()) mgrRecord._askWhichRecord(copy);
      else mgrRecord._replace(copy);
    } else if ((copy.__age__ || 0) > (local.__age__ || 0)) {
      mgrRecord._takeOver({ ...copy, loginId: mgrRecord._loginId });
    }
  }

  /** A guest's progress on this machine is not given up unasked. */
  private static _askWhichRecord(copy: GameRecord): void {
    mgrRecord._bServerSpared = true;
    const loginId = mgrRecord._loginId;
    const answer = (goOn: () => void) => () => {
      if (mgrRecord._loginId !== loginId) return;
      mgrRecord._bServerSpared = false;
      mgrRecord._askAgain = null;
      goOn();
    };
    let question: DialogBase | null = null;
    const ask = () => {
      if (question?.isValid) return;
      question = above.tip.alertPrompt2(
        '提示',
        '云端有另一份游戏进度，\n要继续哪一份？',
        '本机进度',
        '云端进度',
        answer(() => mgrRecord._claimLocalRecord()),
        answer(() => mgrRecord._replace(copy)),
      );
    };
    mgrRecord._askAgain = ask;
    ask();
  }

  private static _claimLocalRecord(): void {
    mgrRecord.record.loginId = mgrRecord._loginId;
    mgrRecord._flush();
  }

  /** Another player's record comes in; the one that was here is kept beside it. */
  private static _replace(record: GameRecord): void {
    keepAside(JSON.stringify(mgrRecord.record));
    mgrRecord._takeOver(record);
  }

  private static _takeOver(record: GameRecord): void {
    mgrRecord.record = record;
    mgrRecord._flush();
    mgrRecord._announceReplacement();
  }

  private static _announceReplacement(): void {
    this.sendMsg('MSG_RECORD_RESET');
    this.sendMsg('MSG_RECORD_UI_REFRESH');
  }
}
