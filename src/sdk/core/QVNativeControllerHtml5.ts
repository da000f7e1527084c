import { QVSdkMiddleware } from './QVSdkMiddleware';
import { QVLog } from './services/QVLog';
import { QVTimer } from './services/QVTimer';

type Consumer = (text: string) => void;

/** Seconds between two looks whether an embedding game may start. */
const START_POLL = 0.1;

const answer = (ret: boolean) => JSON.stringify({ ret });

/** All that the game sees of the SDK: JSON texts go in, JSON texts come out. */
export class QVNativeControllerHtml5 {
  static fOnGameCallback: Consumer | null = null;
  static mCallback: Consumer | null = null;
  /** The message entry of a game that embeds the SDK, which that game sets. */
  static hostReceiver: ((receiver: string, method: string, text: string) => void) | null = null;

  static init(callback: Consumer): void {
    this.isEnabled(true);
    this.fOnGameCallback = callback;
    this._passResultsToGame();
  }

  static isEnabled(bLog = false): boolean {
    QVLog.console.log('QVSDK.isEnabled, embedded:', !!this.hostReceiver);
    if (bLog) QVLog.console.log('KSGameGlobal:', 'KSGameGlobal' in globalThis);
    return true;
  }

  static initQvsdk(_text?: string): string {
    return answer(QVSdkMiddleware.initQvsdk());
  }

  static sendMsgToSdk(json: string): string {
    return answer(QVSdkMiddleware.request(json));
  }

  static sendMsgToGame(text: string): void {
    this.fOnGameCallback?.(text);
    this.mCallback?.(text);
  }

  static isAllowStartGame(): boolean {
    return QVSdkMiddleware.isAllowStartGame();
  }

  private static _passResultsToGame(): void {
    QVSdkMiddleware.registerOnResponseCallback((text) => this.sendMsgToGame(text));
  }

  // --- for a game that embeds the SDK

  static initSdk(callback: Consumer): void {
    if (typeof callback !== 'function') {
      QVLog.console.error('initSdk error: callback must be a Function');
      return;
    }
    this.mCallback = callback;
    this._passResultsToGame();
    QVSdkMiddleware.initQvsdk();
  }

  static InitSdk(callbackId: string): void {
    const tell = (type: string, res: object) => {
      const text = JSON.stringify({ callbackId, type, res: JSON.stringify(res) });
      this.SendMsgToGame(text, 'InitCallback');
    };
    QVSdkMiddleware.registerOnResponseCallback((response) => tell('response', { response }));
    QVSdkMiddleware.initQvsdk();
    QVTimer.callLoop(START_POLL, (timer) => {
      if (!this.isAllowStartGame()) return;
      timer.stop();
      tell('init', { bSuccess: true });
    });
  }

  static SendMsgToSdk(json: string): void {
    QVSdkMiddleware.request(json);
  }

  static SendMsgToGame(text: string, method: string, receiver = 'QVSdkHandler'): void {
    if (this.hostReceiver) this.hostReceiver(receiver, method, text);
    else QVLog.console.error('QVSDK.SendMsgToGame: no game is there to receive it');
  }

  // A page has no files, but embedding games call these all the same.
  static ReadFile(): void {}
  static WriteFile(): void {}
  static DeleteFile(): void {}
}
