import { Sprite } from '@/engine';
import { bind } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { GameStrip } from './GameStrip';

/** The same strip, upright. */
export class vGuessYouLikeVertical extends GameStrip {
  spriteBg = bind(Sprite);

  protected readonly axis = 'y';

  override _getResourceName(): string {
    return 'node/vGuessYouLikeVertical';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.spriteBg.node.active = true;
    if (!mgrChannel.canGameInterPush3()) {
      this.destroy();
      return;
    }
    this.setPosition(0, 200);
    this._open();
  }

  override startRoll(): void {
    super.startRoll();
    this.spriteBg.node.active = true;
  }
}
