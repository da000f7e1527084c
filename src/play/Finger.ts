import { input, type Vec2 } from '@/engine';
import { offScreenBy, ontoScreen, plus } from './aim';
import type { Hands, Target } from './Hands';

/** Seconds that a finger takes for a way across the screen. */
const SWIPE_TIME = 0.4;
/** Pixels a second of one who draws with care, and of one who rubs. */
const DRAWING_SPEED = 500;
const RUBBING_SPEED = 700;

const SIDEWAYS: Vec2 = { x: 50, y: 0 };

let nextId = 10;

/** One finger on the screen. */
export class Finger {
  isDown: boolean;
  private readonly _id = nextId++;

  /** @param _miss how far from his aim the player has put it down */
  constructor(
    private readonly _hands: Hands,
    private _at: Vec2,
    private readonly _miss: Vec2,
  ) {
    this.isDown = !_hands.isOver();
    if (!this.isDown) return;
    if (_hands.manner.isMouse) input.mouseDown(0, _at.x, _at.y);
    input.touchBegan(this._id, _at.x, _at.y);
  }

  readonly moveTo = (target: Target, seconds = SWIPE_TIME): Promise<void> =>
    this._goTo(this._reachable(this._hands.pointOf(target), this._hands.manner.miss()), seconds);

  /** Screen pixels to the right and up. */
  readonly moveBy = (x: number, y: number, seconds = SWIPE_TIME): Promise<void> =>
    this._goTo(this._reachable(plus(this._at, { x, y })), seconds);

  /** Goes through the points at an even pace. The whole line is as far off as its beginning. */
  readonly follow = async (points: readonly Target[], speed = DRAWING_SPEED): Promise<void> => {
    for (const point of points) {
      await this._goAt(speed, this._reachable(this._hands.pointOf(point), this._miss));
    }
  };

  /** So many times to either side and back to the middle; `reach` is the way to one side. */
  readonly rub = async (times = 4, reach = SIDEWAYS): Promise<void> => {
    const middle = this._at;
    const ends = [reach, { x: -reach.x, y: -reach.y }].map((way) => ontoScreen(plus(middle, way)));
    for (let turn = 0; turn < 2 * times; turn++) await this._goAt(RUBBING_SPEED, ends[turn % 2]);
    await this._goAt(RUBBING_SPEED, middle);
  };

  readonly lift = async (): Promise<void> => {
    const { x, y } = this._at;
    if (this.isDown && this._hands.manner.isMouse) input.mouseUp(0, x, y);
    if (this.isDown) input.touchEnded(this._id, x, y);
    this.isDown = false;
    await this._hands.frame();
  };

  private _reachable(point: Vec2, miss: Vec2 = { x: 0, y: 0 }): Vec2 {
    const beyond = offScreenBy(point);
    if (beyond && !this._hands.isOver()) {
      throw new Error(`A finger can't go ${beyond} px off the screen.`);
    }
    return ontoScreen(plus(point, miss));
  }

  private _goAt(speed: number, to: Vec2): Promise<void> {
    return this._goTo(to, Math.hypot(to.x - this._at.x, to.y - this._at.y) / speed);
  }

  private async _goTo(to: Vec2, seconds: number): Promise<void> {
    const from = this._at;
    const begin = this._hands.now() - 1 / 60;
    for (let part = 0; part < 0.999; ) {
      part = Math.min(1, (this._hands.now() - begin) / seconds);
      this._at = { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
      if (this.isDown) input.touchMoved(this._id, this._at.x, this._at.y);
      await this._hands.frame();
    }
  }
}
