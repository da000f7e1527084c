import { type Action, Component, call, delay, later, type Node, seq, tweenFloat } from '@/engine';
import { PAD_KEYS } from './Pads';
import type { vGameScene } from './vGameScene';

/** Pixels, and seconds for them. */
const DOWN = 200;
const SLIDE_TIME = 0.5;

/** Knows how far down its pad is, so that it comes back to its place even from a slide cut short or in a new window. */
class PadSlide extends Component {
  private _depth = 0;
  private _slide: Action | null = null;
  private _uncover: (() => void) | null = null;

  leave(cover: () => () => void): void {
    const gone = call(() => (this._uncover ??= cover()));
    this._run(this._slideTo(DOWN), gone);
  }

  comeBack(wait: number): void {
    const uncover = call(() => {
      this._uncover?.();
      this._uncover = null;
    });
    this._run(delay(wait), uncover, this._slideTo(0));
  }

  private _slideTo(goal: number): Action {
    const sink = (depth: number) => {
      this.node.y -= depth - this._depth;
      this._depth = depth;
    };
    return later(() => tweenFloat(SLIDE_TIME, this._depth, goal, sink));
  }

  private _run(...steps: Action[]): void {
    if (this._slide) this.node.stopAction(this._slide);
    this._slide = this.node.runAction(seq(...steps));
  }
}

const slideOf = (pad: Node) => pad.getComponent(PadSlide) ?? pad.addComponent(PadSlide);

/** The three pads leave the screen, and their keys with them, or they come back after `wait` seconds. */
export function slidePads(scene: vGameScene, way: 'away' | 'back', wait = 0): void {
  if (way === 'away') scene._map.controls.releaseAll();
  for (const key of PAD_KEYS) {
    const slide = slideOf(scene.pads.serving(key));
    if (way === 'away') slide.leave(() => scene.pads.cover(key));
    else slide.comeBack(wait);
  }
}
