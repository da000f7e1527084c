import { getHost } from '@/engine';
import {
  Const,
  Manager,
  NetworkAdapterHttpQvServer,
  NetworkManager,
  type NetworkTask,
  Timer,
} from '@/framework';
import { mgrChannel } from './mgrChannel';
import { mgrNative } from './mgrNative';

declare module '@/framework' {
  interface Messages {
    MSG_NETWORK_RESPONSE: { requestData: object; responseData: unknown };
    MSG_NETWORK_STOP_TASK: { requestData: object };
  }
}

/** An address that answers whenever there is a network. Without one, native builds count as offline. */
const PROBE_URL: string = import.meta.env.VITE_PROBE_URL ?? '';
/** Milliseconds. */
const PROBE_TIME_OUT = 5000;

/** Seconds before a request that failed is sent again. They double with each failure, up to the longest pause. */
const RETRY_AFTER = 0.1;
const LONGEST_PAUSE = 60;

/** Requests to the game's own server. Where the game has none, as on the 4399 portal, nothing is sent. */
export class mgrNetwork extends Manager {
  static readonly networkManager = new NetworkManager(
    new NetworkAdapterHttpQvServer()
      .setHost(Const.SERVER_HOST)
      .setUrlFormat(Const.SERVER_URL_FORMAT),
  );

  static send(cmd: string, params: object = {}, bBackground?: boolean): void {
    if (mgrChannel.isChannel4399() || !Const.SERVER_HOST) return;
    mgrNetwork.networkManager.addTask(
      { cmd, ...params },
      mgrNetwork.onResponse,
      mgrNetwork.onFaild,
      mgrNetwork.onRequest,
      bBackground,
    );
  }

  static onRequest(task: NetworkTask): void {
    if (!task.isBackgroundEnabled()) mgrNetwork.showWaiting();
  }

  static onResponse(task: NetworkTask): void {
    if (mgrNetwork.networkManager.getTasks().length <= 1) mgrNetwork.hideWaiting();
    mgrNetwork.sendMsg('MSG_NETWORK_RESPONSE', {
      requestData: task.getRequestData(),
      responseData: task.getResponseData(),
    });
  }

  static onFaild(task: NetworkTask): void {
    mgrNetwork.showFaild();
    const pause = Math.min(LONGEST_PAUSE, RETRY_AFTER * 2 ** task.retryCount);
    Timer.callLater(pause, () => mgrNetwork.retryTask(task));
  }

  static retryTask(task: NetworkTask): void {
    mgrNetwork.networkManager.retryTask(task);
  }

  static stopAllTasks(): void {
    const requests = mgrNetwork.networkManager.getTasks().map((task) => task.getRequestData());
    mgrNetwork.networkManager.stopAllTasks();
    mgrNetwork.hideWaiting();
    mgrNetwork.hideFaild();
    for (const requestData of requests) this.sendMsg('MSG_NETWORK_STOP_TASK', { requestData });
  }

  // Nothing is shown in this edition.
  static showWaiting(): void {}
  static hideWaiting(): void {}
  static showFaild(): void {}
  static hideFaild(): void {}

  /** A page in a browser has come over the network, and is taken at its word. */
  static tryCheckNetwork(onOk: () => void, onFail?: () => void): void {
    if (!mgrNative.nativeHost) {
      onOk();
      return;
    }
    if (!PROBE_URL) {
      onFail?.();
      return;
    }
    getHost().http.send({ url: PROBE_URL, timeout: PROBE_TIME_OUT }, ({ status }) => {
      if (status === 200) onOk();
      else onFail?.();
    });
  }
}
