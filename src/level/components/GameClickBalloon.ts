/*
 * Sorts touches on its node: a click bursts it, a pull only wobbles it and emits `TRIED` there,
 * and other events do nothing.
 */
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { wobble } from '../motion/wobble';
import { TRIED } from '../touch/AnswersTry';
import { burst } from './drops';

/** Bursts when the player taps it. */
export class GameClickBalloon extends ComponentBase {
  bSound = true;
  soundId = 107;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    // With `bSound` off, `burst` gets no sound id.
    if (event.isClick()) burst(this.node, this.bSound ? this.soundId : undefined);
    else if (event.isPull()) this._resist();
  }

  private _resist(): void {
    wobble(this.node);
    this.node.emit(TRIED);
  }
}
