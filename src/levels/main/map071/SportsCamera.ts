import {
  type Action,
  call,
  delay,
  forever,
  moveTo,
  type Node,
  seq,
  sineInOut,
  until,
} from '@/engine';

/** x of the screen with the mat and the judges. */
export const FINISH = 2560;
/** x of the hero at which the camera hurries ahead. */
const HURRY = 1700;
/** Pixels by which he flies above the middle of the picture. */
const HEADROOM = 120;
/** Seconds of a look at the finish and at the ramp, of a swing between them, and of the glide ahead of him. */
const LOOK = { finish: 6, ramp: 3.5 };
const SWING = 1;
const GLIDE = 0.8;

const swingTo = (x: number) => moveTo(SWING, x, 0).ease(sineInOut);

/** Shows the finish, then the jumper, and is back at the finish before him. */
export class SportsCamera {
  private _bEndAction = false;
  private _bFollowing = false;
  private _round: () => Action = () => seq();

  constructor(
    private readonly _camera: Node,
    private readonly _hero: Node,
  ) {}

  /**
   * Until he starts it swings to and fro, and stays at the finish for as long as the player is busy there.
   * @param atRamp runs whenever it has come to him
   */
  open(isBusy: () => boolean, atRamp: () => void): void {
    const rest = () => until(() => !isBusy());
    this._round = () =>
      forever(
        seq(
          delay(LOOK.finish),
          rest(),
          swingTo(0),
          call(atRamp),
          delay(LOOK.ramp),
          swingTo(FINISH),
        ),
      );
    this._camera.x = FINISH;
    this._camera.runAction(this._round());
  }

  /**
   * Who can't wait for the finish gets it at once.
   * @returns whether it leaves the ramp for that
   */
  hurryBack(): boolean {
    if (this._bFollowing || this._camera.x !== 0) return false;
    this._camera.stopAllActions();
    this._camera.runAction(seq(swingTo(FINISH), this._round()));
    return true;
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
