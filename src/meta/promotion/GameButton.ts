import {
  type Action,
  delay,
  easeIn,
  easeInOut,
  easeOut,
  forever,
  rotateTo,
  Sprite,
  seq,
} from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** One game at a time, on an icon that shakes for attention. It shows once there is a game. */
export abstract class GameButton extends ViewBase {
  buttonIcon = bind(ScleableButton, this.onTouchButtonIcon);
  spriteIcon = bind(Sprite);

  /** Of the game on show; empty while there is none. */
  gameIndex: number | string = '';

  /** The list whose answers it hears. */
  protected abstract readonly kind: string;
  protected abstract _choose(games: readonly JumpEntry[]): JumpEntry;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ MSG_SDK_OPEN_JUMP_RESULT: this.onMsgOpenJumpResult });
    this.nodeResource.active = false;
    // Not on the icon: what is hidden rests, and would never ask for a game again.
    this.runAction(forever(seq(...shake(), ...this._afterShaking())));
  }

  protected _afterShaking(): Action[] {
    return [];
  }

  onMsgOpenJumpResult({ type, jumpInfo }: { type?: string; jumpInfo?: JumpEntry[] }): void {
    if (type === this.kind) this.fillData(jumpInfo);
  }

  @ViewBase.requireResourceLoaded
  fillData(games?: readonly JumpEntry[]): void {
    if (!games?.length) return;
    const { index, url } = this._choose(games);
    this.gameIndex = index ?? '';
    this.nodeResource.active = true;
    if (url) this.spriteIcon.loadSpriteFrameAndKeepSize(url);
    else this.spriteIcon.frame = null;
  }

  onTouchButtonIcon(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.jumpOtherGame(this.gameIndex, 'single');
  }
}

const shake = (): Action[] => [
  delay(1.5),
  rotateTo(0.125, 15).ease(easeOut(1.5)),
  rotateTo(0.25, -15).ease(easeInOut(1.5)),
  rotateTo(0.25, 15).ease(easeInOut(1.5)),
  rotateTo(0.25, -15).ease(easeInOut(1.5)),
  rotateTo(0.125, 0).ease(easeIn(1.5)),
  delay(2),
];
