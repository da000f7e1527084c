import { getHost } from '@/engine';
import { Base64, Manager, Timer } from '@/framework';

/** What the SDK sends: mostly a command and its data, or the raw text when that could not be read. */
export interface SdkAnswer {
  cmd?: string;
  data?: unknown;
  text?: string;
}

declare module '@/framework' {
  interface Messages {
    MSG_NATIVE_CALLBACK: { responseData: SdkAnswer };
  }
}

/** The SDK inside this program. Texts are JSON. */
export interface SdkController {
  isEnabled(): boolean;
  /** Every answer goes to the given function, also within the call that caused it. */
  init(onAnswer: (text: string) => void): void;
  initQvsdk(text: string): string;
  sendMsgToSdk(text: string): string;
  isAllowStartGame(): boolean;
}

/** A program around the game that holds an SDK of its own. It answers through the two global functions. */
export interface NativeHost {
  readonly os: 'android' | 'ios';
  call(method: string, text: string): string;
  exit(): void;
}

type SdkMethod = 'initQvsdk' | 'sendMsgToSdk';

/** Span between two deliveries, in seconds. */
const DELIVERY_SPAN = 1 / 60;

/** The game's end of the wire to the SDK: calls go out at once, answers come in with the next tick. */
export class mgrNative extends Manager {
  /** Set before `init`. Without them nothing answers, and the game runs on its own. */
  static controller: SdkController | null = null;
  static nativeHost: NativeHost | null = null;

  /** Received and not yet published, oldest first. */
  static nativeCallbackPending: SdkAnswer[] = [];
  static bRegisterNativeCallback = false;

  static override init(): void {
    super.init();
    const JAVACALLBACK = (text: string) => mgrNative._onNativeText('JAVACALLBACK', 'Java', text);
    const OCCALLBACK = (text: string) => mgrNative._onNativeText('OCCALLBACK', 'Objc', text);
    Object.assign(globalThis, { JAVACALLBACK, OCCALLBACK });
    mgrNative.nativeCallbackPending = [];
    if (!mgrNative.bRegisterNativeCallback) {
      mgrNative.bRegisterNativeCallback = true;
      mgrNative.registerNativeCallback();
    }
    Timer.callLoop(DELIVERY_SPAN, () => mgrNative.onTimer(), true);
  }

  static registerNativeCallback(): void {
    if (mgrNative.isHtml5Platform()) {
      mgrNative.controller!.init((text) => mgrNative._receive('Js', text));
      mgrNative._callSdk('initQvsdk', null);
    } else if (mgrNative.nativeHost?.os === 'android') {
      mgrNative.nativeHost.call('setCallFuncName', 'JAVACALLBACK');
    }
  }

  static isHtml5Platform(): boolean {
    return mgrNative.controller?.isEnabled() ?? false;
  }

  static isAllowStartGame(): boolean {
    return !mgrNative.isHtml5Platform() || mgrNative.controller!.isAllowStartGame();
  }

  /** Null when nobody is there to call; a record with the `error` when the call failed. */
  static callNative(method: SdkMethod, data?: object | null): object | null {
    if (mgrNative.isHtml5Platform()) return mgrNative._callSdk(method, data ?? {});
    const host = mgrNative.nativeHost;
    if (!host) return null;
    const name = host.os === 'android' ? '_callNativeJava' : '_callNativeObjc';
    const selector = host.os === 'android' ? method : `${method}:`;
    return exchange(name, data ?? {}, (text) => host.call(selector, text));
  }

  private static _callSdk(method: SdkMethod, data: object | null): object {
    return exchange('_callNativeHtml5', data, (text) => mgrNative.controller![method](text));
  }

  static onNativeCallback(answer: SdkAnswer | null): void {
    if (answer) mgrNative.nativeCallbackPending.push(answer);
  }

  /** What is answered to a hearer's own command waits for the next tick. */
  static onTimer(): void {
    if (!mgrNative.nativeCallbackPending.length) return;
    for (const responseData of mgrNative.nativeCallbackPending.splice(0)) {
      this.sendMsg('MSG_NATIVE_CALLBACK', { responseData });
    }
  }

  private static _onNativeText(callback: string, host: string, text: string): void {
    getHost().log('log', `on ${callback}`, text);
    let decoded = text;
    try {
      decoded = Base64.decode(text);
    } catch {
      getHost().log('warn', `${callback} decode base64 faild! direct use base64JsonStr`);
    }
    mgrNative._receive(host, decoded);
  }

  private static _receive(host: string, text = ''): void {
    let answer: SdkAnswer | null;
    try {
      answer = JSON.parse(text);
    } catch {
      getHost().log('warn', `mgrNative._onNativeCallback${host} jsonStr error!`);
      answer = { text };
    }
    mgrNative.onNativeCallback(answer);
  }
}

function exchange(name: string, data: object | null, call: (text: string) => string): object {
  try {
    return JSON.parse(call(JSON.stringify(data)));
  } catch (error) {
    getHost().log('warn', `mgrNative.${name} jsonStr error!`, error);
    return { error };
  }
}
