import { fadeOut } from '@/engine';
import { ComponentBase } from '@/framework';

/** Seconds in which it fades. */
const FADE = 0.2;

/** On words and counters, which the card of a win would cut: they are gone when it has opened. */
export class LeavesAtWin extends ComponentBase {
  /** When the hero is in the door, and not only with the card. */
  bAtOnce = false;

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({
      [this.bAtOnce ? 'GAME_END' : 'MSG_WIN_CELEBRATED']: () =>
        void this.node.runAction(fadeOut(FADE)),
    });
  }
}
