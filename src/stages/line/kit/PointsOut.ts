import { app, Component, TOUCH_MISSED } from '@/engine';
import { wobble } from '@/level/kit';
import { showTipBelow } from '@/level/showLevelTip';

/** Its node shakes at every touch that nobody wanted, and a text says it, too: here is where it belongs. */
export class PointsOut extends Component {
  override onEnable(): void {
    app.events.on(TOUCH_MISSED, this._onMissed, this);
  }

  override onDisable(): void {
    app.events.off(TOUCH_MISSED, this._onMissed, this);
  }

  private _onMissed(): void {
    wobble(this.node);
    showTipBelow('要画在虚线框里哦');
  }
}
