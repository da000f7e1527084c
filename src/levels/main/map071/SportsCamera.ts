import {
  type Action,
  call,
  delay,
  forever,
  later,
  moveTo,
  type Node,
  seq,
  sineInOut,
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

const swing = (x: number) => moveTo(SWING, x, 0).ease(sineInOut);

/** Until a thing has stayed in its place for a second. */
const untilLeftAlone = (thing: Node): Action =>
  later(() => {
    const { x } = thing;
    return [delay(1), later(() => thing.x !== x && untilLeftAlone(thing))];
  });

/** Shows the finish, then the jumper, and is back at the finish before him. */
export class SportsCamera {
  private _bEndAction = false;
  private _bFollowing = false;

  constructor(
    private readonly _camera: Node,
    private readonly _hero: Node,
  ) {}

  /** Until he starts it swings between him and the mat, and waits for who is busy with that. */
  swingTo(mat: Node): void {
    const round = [delay(LOOK.finish), untilLeftAlone(mat), swing(0), delay(LOOK.ramp)];
    this._camera.x = FINISH;
    this._camera.runAction(forever(seq(...round, swing(FINISH))));
  }

  /** He starts. */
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
