import { type Action, backOut, delay, forever, type Node, quadOut, scaleTo, seq } from '@/engine';
import { Tools } from '@/framework';
import type { Controls } from '../bases/Controls';
import { PAD_KEYS, type PadKey, type Pads } from './Pads';

const OPACITY = { lit: 255, dim: 100 };
/** Opacity a second. Dimming is slow, so that a short lock doesn't make them blink. */
const PACE = { down: 500, up: 1500 };
/** Size of a pad under the thumb, and of one that beckons. */
const SIZE = { pressed: 0.9, beckoning: 1.2 };

/** Nobody has let go of it: it comes up by itself. */
const springUp = () => seq(scaleTo(0, SIZE.pressed), scaleTo(0.2, 1).ease(backOut));

const beckon = () =>
  forever(
    seq(scaleTo(0.15, SIZE.beckoning).ease(quadOut), scaleTo(0.25, 1).ease(quadOut), delay(0.3)),
  );

interface Sign {
  pad: Node;
  action: Action;
  bBeckons: boolean;
}

/**
 * The pads tell whether the player has a say. They pale while a script holds the hero; a single lock may be a level's
 * trick, and doesn't show. One that is held in vain springs up, and beckons when it can be pressed again.
 */
export class PadSigns {
  private readonly _signs = new Map<PadKey, Sign>();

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
    const sign = this._signs.get(key);
    if (!controls.isSpent(key)) {
      if (sign) this._end(key, sign);
      return;
    }
    const bBeckons = !controls.isBarred(key);
    if (sign?.bBeckons === bBeckons) return;
    const pad = this._pads.serving(key);
    if (sign) pad.stopAction(sign.action);
    this._signs.set(key, {
      pad,
      bBeckons,
      action: pad.runAction(bBeckons ? beckon() : springUp()),
    });
  }

  private _end(key: PadKey, { pad, action }: Sign): void {
    this._signs.delete(key);
    pad.stopAction(action);
    pad.runAction(scaleTo(0.1, 1));
  }
}
