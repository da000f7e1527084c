import { ComponentBase, registerTouchHandler } from '@/framework';
import { burst } from './drops';

/** Bursts when the player taps it. */
export class GameClickBalloon extends ComponentBase {
  bSound = true;
  soundId = 107;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, (event) => {
      if (event.isClick()) burst(this.node, this.bSound ? this.soundId : undefined);
    });
  }
}
