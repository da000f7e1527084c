import { Const } from '@/framework';
import { mgrNative, type SdkAnswer } from './mgrNative';

export interface SdkMessage {
  cmd: string;
  data?: object;
}

export type AnswerHandler = (data: object) => void;

/** The command that the SDK may get before the game has loaded. */
const SET_VERSION = '/c/setVersion';

/** Takes commands to the SDK and hands out its answers, which come later or never. It knows none of them. */
class Wire {
  /** While false, the SDK gets nothing but the version. */
  bInit = true;
  /** Whether statistics log what they were told, besides what they send. */
  DEBUG = true;
  readonly cmdCallbacks = new Map<string, AnswerHandler>();
  private readonly _handlers = new Map<string, AnswerHandler>();

  /** False when nobody was there to take it, or the SDK broke down over it. */
  sendMsgToSdk(message: SdkMessage): boolean {
    if (!this.bInit && message.cmd !== SET_VERSION) return false;
    const request = Const.useSdkV5 ? this.parseRequestToQvsdk5(message) : message;
    const result = mgrNative.callNative('sendMsgToSdk', request);
    return result !== null && !('error' in result) && Reflect.get(result, 'ret') !== false;
  }

  onMsgNativeCallback({ responseData }: { responseData: SdkAnswer }): void {
    const { cmd, data } = Const.useSdkV5 ? this.parseResponseToQvsdk6(responseData) : responseData;
    if (cmd) this.dispatchCmd(cmd, (data ?? {}) as object);
  }

  /** Where a build for the older SDK translates what goes out and what comes back. No difference is known so far. */
  parseRequestToQvsdk5(message: SdkMessage): object {
    return message;
  }

  parseResponseToQvsdk6(answer: SdkAnswer): SdkAnswer {
    return answer;
  }

  dispatchCmd(cmd: string, data: object): void {
    this._handlers.get(cmd)?.(data);
    this.cmdCallbacks.get(cmd)?.(data);
  }

  /** Asks to hear one command besides its handler. */
  registerCmdCallback(cmd: string, callback: AnswerHandler): void {
    this.cmdCallbacks.set(cmd, callback);
  }

  unregisterCmdCallback(cmd: string): void {
    this.cmdCallbacks.delete(cmd);
  }

  handle(cmd: string, handler: AnswerHandler): void {
    this._handlers.set(cmd, handler);
  }
}

export const wire = new Wire();

export const send = (cmd: string, data?: object): boolean => wire.sendMsgToSdk({ cmd, data });
