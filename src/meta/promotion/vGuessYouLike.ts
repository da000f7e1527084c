import { mgrDirector } from '@/shell/director/mgrDirector';
import { GameStrip } from './GameStrip';

/** From the lower edge of the screen. */
const HEIGHT = 200;

/** Pixels that it takes at the lower edge of the screen. */
export const STRIP_ROOM = 88;

/** A strip of other games across the screen; its context moves it. */
export class vGuessYouLike extends GameStrip<{ x?: number; y?: number }> {
  protected readonly axis = 'x';

  override _getResourceName(): string {
    return 'node/vGuessYouLike';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { x = 0, y = 0 } = this.context;
    this.nodeResource.width = mgrDirector.width;
    this.setPosition(x, HEIGHT - mgrDirector.height / 2 + y);
    this._open();
  }
}
