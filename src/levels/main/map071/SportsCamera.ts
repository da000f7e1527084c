import { call, delay, forever, moveTo, type Node, seq, sineInOut, until } from '@/engine';

/** x of the screen with the mat and the judges. */
export const FINISH = 2560;
/** x of the hero at which the camera hurries ahead. */
const HURRY = 1700;
/** Pixels by which he flies above the middle of the picture. */
const HEADROOM = 120;
/** Seconds of a look at the finish or the ramp, of a swing between them, and of the glide ahead of him. */
const LOOK = 4;
const SWING = 1;
const GLIDE = 0.8;

/** Shows the finish, then the jumper, and is back at the finish before him. */
export class SportsCamera {
  private _bEndAction = false;
  private _bFollowing = false;

  constructor(
    private readonly _camera: Node,
    private readonly _hero: Node,
  ) {}

  /** Until he starts it swings to and fro, and stays at the finish for as long as the player is busy there. */
  open(isBusy: () => boolean): void {
    this._camera.x = FINISH;
    const swingTo = (x: number) => moveTo(SWING, x, 0).ease(sineInOut);
    const rest = until(() => !isBusy());
    this._camera.runAction(
      forever(seq(delay(LOOK), rest, swingTo(0), delay(LOOK), swingTo(FINISH))),
    );
  }

  follow(): void {
    this._camera.stopAllActions();
    this._bFollowing = true;
  }

  /** `atFinish` runs once, when it has got ahead of him. */
  refreshCamera(atFinish: () => void): void {
    if (!this._bFollowing || this._bEndAction) return;
    const { x, y } = this._hero;
    this._camera.setPosition(Math.max(0, x), Math.max(0, y - HEADROOM));
    if (x < HURRY) return;
    this._bEndAction = true;
    this._camera.runAction(seq(moveTo(GLIDE, FINISH, 0), call(atFinish)));
  }
}
