import { call, Graphics, Node, seq, sineOut, tweenFloat } from '@/engine';
import { services } from '../services';

/** Height of the open eye in terms of its width. */
const OPEN = 204 / 338;

/** The screen as a waking or a tired eye sees it: two black lids that part and meet. */
export class EffectBlink extends Node {
  private _lids = this.addComponent(Graphics, { fillColor: { r: 0, g: 0, b: 0 } });

  constructor() {
    super('EffectBlink');
    this._draw(0);
  }

  /** @param duration seconds */
  open(duration: number, callback?: () => void): void {
    this._move(duration, 0, 1, callback);
  }

  close(duration: number, callback?: () => void): void {
    this._move(duration, 1, 0, callback);
  }

  private _move(duration: number, from: number, to: number, callback?: () => void): void {
    this.stopAllActions();
    const lift = tweenFloat(duration, from, to, (share) => this._draw(share)).ease(sineOut);
    this.runAction(
      seq(
        lift,
        call(() => callback?.()),
      ),
    );
  }

  /** @param share 0 for a closed eye, 1 for an open one */
  private _draw(share: number): void {
    const { fullWidth, fullHeight } = services.screen;
    this._lids.clear();
    for (const side of [1, -1]) {
      const edge = side * Math.max(fullHeight, fullWidth * OPEN);
      this._lids.moveTo(-fullWidth / 2, edge);
      this._lids.lineTo(-fullWidth / 2, 0);
      this._lids.quadraticCurveTo(0, side * share * fullWidth * OPEN, fullWidth / 2, 0);
      this._lids.lineTo(fullWidth / 2, edge);
      this._lids.close();
      this._lids.fill();
    }
  }
}
