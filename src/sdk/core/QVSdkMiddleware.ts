import { QVSdkManager } from './QVSdkManager';
import { attempt } from './services/QVLog';

/** Stands between the bridge and the manager, so that nothing is ever thrown into the game. */
export class QVSdkMiddleware {
  static fOnResponseCallback: ((text: string) => void) | null = null;

  static initQvsdk(): boolean {
    return attempt('QVSdkMiddleware.initQvsdk error:', () =>
      QVSdkManager.getInstance().initQvsdk((text) => QVSdkMiddleware.onResponse(text)),
    );
  }

  static request(json: string): boolean {
    return attempt('QVSdkMiddleware.request error:', () =>
      QVSdkManager.getInstance().onRequest(json),
    );
  }

  static isAllowStartGame(): boolean {
    return QVSdkManager.getInstance().isAllowStartGame();
  }

  static registerOnResponseCallback(callback: (text: string) => void): void {
    QVSdkMiddleware.fOnResponseCallback = callback;
  }

  static onResponse(text: string): void {
    QVSdkMiddleware.fOnResponseCallback?.(text);
  }
}
