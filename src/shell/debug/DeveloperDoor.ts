import { getHost } from '@/engine';
import type { EventTouchEx } from '@/framework';
import { mgrDirector } from '../director/mgrDirector';
import { SwingCounter } from '../kit/SwingCounter';

const SWINGS = 20;

/** The way to the developers' dialog: a finger that swings to and fro, then a code. There is none without a code. */
export class DeveloperDoor {
  private readonly _swings = new SwingCounter();
  private _bAsked = false;

  constructor(private readonly _code = '') {}

  onTouch(event: EventTouchEx): void {
    if (event.name === 'began') this._bAsked = false;
    const bSwung = this._swings.onTouch(event);
    const { count } = this._swings;
    if (bSwung) getHost().log('log', count % 2 ? 'turn left' : 'turn right', count);
    if (this._code && !this._bAsked && count >= SWINGS) this._ask();
  }

  private _ask(): void {
    this._bAsked = true;
    const fOnConfirm = (text: string) => {
      if (text === this._code) mgrDirector.openDialog('vDebugInfoDialog');
      else this._bAsked = false;
    };
    mgrDirector.openDialog('vPromptInputConfirmDialog', { fOnConfirm });
  }
}
