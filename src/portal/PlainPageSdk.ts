import type { SdkController } from '@/shell/bridge/mgrNative';
import { myAD } from './myAD';

interface OpenAdv {
  advId: string | number;
  userData: string;
  tag: string;
}

const VIDEO_SLOT = 4;
const VIDEO_EVENTS = 16;

/**
 * How likely a tip or a reward is offered for a video, in percent. 0 takes all of them away, as if nobody had
 * set anything from afar.
 */
const VIDEO_RATIO: string = import.meta.env.VITE_PLAIN_PAGE_VIDEO_RATIO ?? '100';

const REMOTE_VALUES = { ad_video_ratios: Array(VIDEO_EVENTS).fill(VIDEO_RATIO).join(';') };

const TAKEN = JSON.stringify({ ret: true });

/** Stands in for the SDK where there is none: tips and rewards can be had for a video. All else stays unanswered. */
export class PlainPageSdk implements SdkController {
  private _onAnswer: (text: string) => void = () => {};

  isEnabled(): boolean {
    return true;
  }

  isAllowStartGame(): boolean {
    return true;
  }

  init(onAnswer: (text: string) => void): void {
    this._onAnswer = onAnswer;
  }

  initQvsdk(): string {
    return TAKEN;
  }

  sendMsgToSdk(text: string): string {
    const { cmd, data } = JSON.parse(text);
    if (cmd === '/c/setVersion') this._tellChannelInfo();
    if (cmd === '/c/openAdv') this._openAdv(data);
    return TAKEN;
  }

  private _tellChannelInfo(): void {
    this._answer('/c/channelInfoResult', { copInfo: JSON.stringify(REMOTE_VALUES) });
  }

  private _openAdv(request: OpenAdv): void {
    const answer = (code: 0 | 1) => this._answer('/c/openAdvResult', { ...request, code });
    const isVideo = Number(request.advId) === VIDEO_SLOT;
    const bPlays =
      isVideo &&
      myAD.showVideo(
        () => answer(1),
        () => answer(0),
      );
    if (!bPlays) answer(0);
  }

  private _answer(cmd: string, data: object): void {
    this._onAnswer(JSON.stringify({ cmd, data }));
  }
}
