import { app, designView, ScreenTouch, type Vec2 } from '@/engine';
import { bus } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { QVTools } from '../tools/QVTools';

type Side = 'l' | 'r';

/** Of the two upper corners, in pixels. They reach out to the edge of a screen that is larger than the canvas. */
const CORNER = { width: 100, height: 200 };
/** Seconds without a tap after which a code is begun anew. */
const PAUSE = 2;

function sideOf({ x, y }: Vec2): Side | undefined {
  if (y < designView.height - CORNER.height) return undefined;
  if (x <= CORNER.width) return 'l';
  return x >= designView.width - CORNER.width ? 'r' : undefined;
}

/** Watches for secret taps in the upper corners, without taking a touch from anybody. */
export class TapCodes {
  inputCode = '';
  lastInputTime = 0;

  /** @param _actions by the setting that holds the code; an empty code can't be entered */
  constructor(private readonly _actions: Record<string, () => void>) {}

  /** The other panels count a tap when the finger comes down, "alt" when it is lifted. */
  registerTouchListener(): void {
    app.events.on(ScreenTouch.start, (at: Vec2) => {
      if (!QVTools.isAltEngine()) this.onTouchSpecialArea(sideOf(at));
    });
    app.events.on(ScreenTouch.end, (at: Vec2) => {
      bus().dispatch(QVConsts.CMD_SDK_TOUCH_SCREEN_END, { lastTouchScreenEnd: QVTools.time() });
      if (QVTools.isAltEngine()) this.onTouchSpecialArea(sideOf(at));
    });
  }

  onTouchSpecialArea(side?: Side): void {
    if (!side || QVTools.secondsSince(this.lastInputTime) >= PAUSE) this.inputCode = '';
    if (!side) return;
    this.inputCode += side;
    this.lastInputTime = QVTools.time();
    const key = Object.keys(this._actions).find((key) => QVConfig.getText(key) === this.inputCode);
    if (!key) return;
    this.inputCode = '';
    this._actions[key]();
  }
}
