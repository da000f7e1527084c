import { backOut, scaleTo, seq } from '@/engine';
import { Tools } from '@/framework';
import type { Controls } from '../bases/Controls';
import { PAD_KEYS, type PadKey, type Pads } from './Pads';

const OPACITY = { lit: 255, dim: 100 };
/** Opacity a second. Dimming is slow, so that a short lock doesn't make them blink. */
const PACE = { down: 500, up: 1500 };
/** Size of a pad under the thumb. */
const PRESSED = 0.9;

/** Nobody has let go of it: it comes up by itself. */
const springUp = () => seq(scaleTo(0, PRESSED), scaleTo(0.2, 1).ease(backOut));

/**
 * The pads tell whether the player has a say. They pale while a script holds the hero; a single lock may be a level's
 * trick, and doesn't show. One that is held in vain springs up, as if nobody held it.
 */
export class PadSigns {
  /** Those that have sprung up. */
  private readonly _spent = new Set<PadKey>();

  constructor(private readonly _pads: Pads) {}

  /** Every frame. */
  show(controls: Controls, dt: number): void {
    for (const key of PAD_KEYS) {
      this._dim(key, controls, dt);
      this._sign(key, controls);
    }
  }

  private _dim(key: PadKey, controls: Controls, dt: number): void {
    const face = this._pads.serving(key).getChildByName('face') ?? this._pads.of(key);
    const pace = controls.isHeld && controls.isLocked(key) ? -PACE.down : PACE.up;
    face.opacity = Tools.clampf(face.opacity + pace * dt, OPACITY.dim, OPACITY.lit);
  }

  private _sign(key: PadKey, controls: Controls): void {
    if (!controls.isSpent(key)) this._spent.delete(key);
    else if (!this._spent.has(key)) {
      this._spent.add(key);
      this._pads.serving(key).runAction(springUp());
    }
  }
}
