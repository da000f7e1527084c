import { mgrNative, type SdkController } from './mgrNative';
import type { SdkMessage } from './wire';

const TAKEN = JSON.stringify({ ret: true });

/** For tests: writes down what the game says and answers what the test wants. Plug it in before the game starts. */
export class FakeSdk implements SdkController {
  readonly heard: SdkMessage[] = [];
  /** Called for every command, while the game is still sending it. */
  onCommand: (message: SdkMessage) => void = () => {};
  answerText: (text: string) => void = () => {};

  constructor() {
    mgrNative.controller = this;
    mgrNative.bRegisterNativeCallback = false;
  }

  isEnabled = () => true;
  isAllowStartGame = () => true;
  initQvsdk = () => TAKEN;

  init(onAnswer: (text: string) => void): void {
    this.answerText = onAnswer;
  }

  sendMsgToSdk(text: string): string {
    const message = JSON.parse(text);
    this.heard.push(message);
    this.onCommand(message);
    return TAKEN;
  }

  answer(cmd: string, data?: object): void {
    this.answerText(JSON.stringify({ cmd, data }));
  }

  /** Data of the last command of that name. */
  last(cmd: string): object | undefined {
    return this.heard.findLast((message) => message.cmd === cmd)?.data;
  }
}
