import {
  type Action,
  all,
  Component,
  easeIn,
  forever,
  later,
  moveBy,
  seq,
  tweenTo,
} from '@/engine';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels up and down on its way. */
const WAVE = 20;
const RISE = 768;

/** Up and out of the picture. */
export const rise = (seconds = 2): Action => moveBy(seconds, 0, RISE).ease(easeIn(1.5));

/** A pair of wings that flies from edge to edge, until it is caught or sent away. */
export class Wing extends Component {
  /** px/s */
  speed = 100;
  isGone = false;

  private _orgY = 0;

  patrol(wait: Action): void {
    this._orgY = this.node.y;
    this.node.runAction(seq(wait, forever(seq(this._cross(1), this._cross(-1)))));
  }

  flyAway(seconds?: number): void {
    if (this.isGone) return;
    this.isGone = true;
    this.node.stopAllActions();
    this.node.runAction(rise(seconds));
  }

  private _cross(side: 1 | -1): Action {
    return later(({ x: from }) => {
      const x = (side * mgrDirector.width) / 2;
      const seconds = Math.abs(x - from) / this.speed;
      const wave = (share: number, by: number) => tweenTo(share * seconds, { y: this._orgY + by });
      return all(tweenTo(seconds, { x }), seq(wave(0.25, WAVE), wave(0.5, -WAVE), wave(0.25, 0)));
    });
  }
}
