import {
  delay,
  destroySelf,
  forever,
  getHost,
  Label,
  ProgressBar,
  rotateBy,
  scaleTo,
  seq,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  ScleableButton,
  Tools,
  ViewBase,
} from '@/framework';

interface VideoContext {
  /** Called once, whatever becomes of the view. */
  fOnEnd: (bWatched: boolean) => void;
}

/** Seconds to watch. */
const DURATION = 5;
/** Seconds that one frame may count for. */
const LONGEST_LOOK = 1;
/** Seconds for which it still covers the window that sold it: the reward, which changes that, comes a little later. */
const CURTAIN = 0.1;

/** A little show with a clock, in place of an advertisement. Whoever leaves early gets nothing. */
export class vCountdownVideo extends ViewBase<VideoContext> {
  nodeCover = bind();
  nodeRays = bind();
  progressClock = bind(ProgressBar);
  labelSeconds = bind(Label);
  buttonGiveUp = bind(ScleableButton, this.onTouchButtonGiveUp);

  private _watched = 0;
  private _seenAt: number | null = null;
  private _bEnded = false;

  override _getResourceName(): string {
    return 'node/vCountdownVideo';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeCover, () => {});
    this.nodeRays.runAction(forever(rotateBy(20, 360)));
    this._showSeconds();
  }

  /** Time passes on slow machines, too, but not while the page is hidden and frames stand still. */
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const now = getHost().clock.now();
    this._watched += Tools.clamp(now - (this._seenAt ?? now), 0, LONGEST_LOOK);
    this._seenAt = now;
    this.progressClock.progress = 1 - this._watched / DURATION;
    this._showSeconds();
    if (this._watched >= DURATION) this._end(true);
  }

  private _showSeconds(): void {
    const text = String(Math.max(1, Math.ceil(DURATION - this._watched)));
    if (this.labelSeconds.text === text) return;
    this.labelSeconds.text = text;
    this.labelSeconds.node.runAction(seq(scaleTo(0.08, 1.25), scaleTo(0.15, 1)));
  }

  onTouchButtonGiveUp(event: EventTouchEx): void {
    if (event.isClick()) this._end(false);
  }

  override _onLoadingFailed(error: unknown): void {
    super._onLoadingFailed(error);
    this._end(false);
  }

  override onDestroy(): void {
    super.onDestroy();
    this._end(false);
  }

  private _end(bWatched: boolean): void {
    if (this._bEnded) return;
    this._bEnded = true;
    if (this.isValid) this.runAction(seq(delay(CURTAIN), destroySelf()));
    this.context.fOnEnd(bWatched);
  }
}
