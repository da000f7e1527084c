import { Const, Manager } from '@/framework';
import { mgrNative, type SdkAnswer } from './mgrNative';

export interface SdkMessage {
  cmd: string;
  data?: object;
}

type AnswerHandler = (data: object) => void;

/** The command that the SDK may get before the game has loaded. */
const SET_VERSION = '/c/setVersion';

/** Takes commands to the SDK and hands out its answers, which come later or never. */
export class SdkBridge extends Manager {
  /** While false, the SDK gets nothing but the version. */
  static bInit = true;
  static readonly cmdCallbacks = new Map<string, AnswerHandler>();
  private static readonly _handlers = new Map<string, AnswerHandler>();

  /** False when nobody was there to take it, or the SDK broke down over it. */
  static sendMsgToSdk(message: SdkMessage): boolean {
    if (!this.bInit && message.cmd !== SET_VERSION) return false;
    const request = Const.useSdkV5 ? this.parseRequestToQvsdk5(message) : message;
    const result = mgrNative.callNative('sendMsgToSdk', request);
    return result !== null && !('error' in result) && Reflect.get(result, 'ret') !== false;
  }

  static _send(cmd: string, data?: object): boolean {
    return this.sendMsgToSdk({ cmd, data });
  }

  static onMsgNativeCallback({ responseData }: { responseData: SdkAnswer }): void {
    const { cmd, data } = Const.useSdkV5 ? this.parseResponseToQvsdk6(responseData) : responseData;
    if (cmd) this.dispatchCmd(cmd, (data ?? {}) as object);
  }

  /** Where a build for the older SDK translates what goes out and what comes back. No difference is known so far. */
  static parseRequestToQvsdk5(message: SdkMessage): object {
    return message;
  }

  static parseResponseToQvsdk6(answer: SdkAnswer): SdkAnswer {
    return answer;
  }

  static dispatchCmd(cmd: string, data: object): void {
    SdkBridge._handlers.get(cmd)?.(data);
    SdkBridge.cmdCallbacks.get(cmd)?.(data);
  }

  /** Asks to hear one command besides its handler. */
  static registerCmdCallback(cmd: string, callback: AnswerHandler): void {
    SdkBridge.cmdCallbacks.set(cmd, callback);
  }

  static unregisterCmdCallback(cmd: string): void {
    SdkBridge.cmdCallbacks.delete(cmd);
  }

  static _handle(cmd: string, handler: AnswerHandler): void {
    SdkBridge._handlers.set(cmd, handler);
  }
}
