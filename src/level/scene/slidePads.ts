import { type Action, Component, call, delay, type Node, seq, tweenTo } from '@/engine';
import type { PadKey, vGameScene } from './vGameScene';

/** Pixels, and seconds for them. */
const DOWN = 200;
const SLIDE_TIME = 0.5;

/** Knows its pad's height, so that the pad finds it again however its slides are cut short. */
class PadSlide extends Component {
  private _y: number | null = null;
  private _slide: Action | null = null;
  private _uncover: (() => void) | null = null;

  leave(cover: () => () => void): void {
    this._y ??= this.node.y;
    const gone = call(() => (this._uncover ??= cover()));
    this._run(tweenTo(SLIDE_TIME, { y: this._y - DOWN }), gone);
  }

  comeBack(wait: number): void {
    const uncover = call(() => {
      this._uncover?.();
      this._uncover = null;
    });
    this._run(delay(wait), uncover, tweenTo(SLIDE_TIME, { y: this._y ?? this.node.y }));
  }

  private _run(...steps: Action[]): void {
    if (this._slide) this.node.stopAction(this._slide);
    this._slide = this.node.runAction(seq(...steps));
  }
}

const KEYS: PadKey[] = ['left', 'right', 'jump'];
const slideOf = (pad: Node) => pad.getComponent(PadSlide) ?? pad.addComponent(PadSlide);

/** The three pads leave the screen, and their keys with them, or they come back after `wait` seconds. */
export function slidePads(scene: vGameScene, way: 'away' | 'back', wait = 0): void {
  if (way === 'away') scene._map.controls.releaseAll();
  for (const key of KEYS) {
    const slide = slideOf(scene.servingPad(key));
    if (way === 'away') slide.leave(() => scene.coverPad(key));
    else slide.comeBack(wait);
  }
}
