import { Component, tweenTo } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';

const FLIP_TIME = 0.5;

/** A level of two screens: the camera swings over when the hero crosses the seam. Goes into the `Level`. */
export class ScreenFlip extends Component {
  axis: 'x' | 'y' = 'x';
  /** The camera's place on the second screen, on either side of the first. */
  to = 1024;
  /** Where the hero flips it there, and where back: apart, so that it rests while he stands at the seam. */
  out = 545;
  back = 479;

  private _bFlipped = false;

  /** Whether the second screen is shown. */
  get isFlipped(): boolean {
    return this._bFlipped;
  }

  override update(): void {
    const level = levelOf(this.node);
    const beyond = (mark: number) => (level.nodeRole[this.axis] - mark) * Math.sign(this.to);
    const hasCrossed = this._bFlipped ? beyond(this.back) <= 0 : beyond(this.out) >= 0;
    if (!hasCrossed) return;
    this._bFlipped = !this._bFlipped;
    const camera = level.getCameraNode();
    camera.stopAllActions();
    camera.runAction(tweenTo(FLIP_TIME, { [this.axis]: this._bFlipped ? this.to : 0 }));
  }
}
