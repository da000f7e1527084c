import { app, assets, input, type Node, type Vec2, worldToScreen } from '@/engine';

/** Steps on by one frame. The browser waits for its next picture; without a screen the clock is moved. */
export type NextFrame = () => Promise<void>;

/** A thing to touch: a node, its name, or a point of the level. */
export type Target = Node | string | Vec2;

const FRAME = 1 / 60;
/** Seconds that a tap lasts, and that a finger takes for a way across the screen. */
const TAP_TIME = 0.08;
const SWIPE_TIME = 0.4;

/** Fingers, keys and eyes of a player. They reach the game through the same door as the real ones. */
export class Hands {
  private _nextFinger = 10;

  constructor(
    private readonly _nextFrame: NextFrame,
    /** The tree in which names are looked up; changes with every scene. */
    private readonly _root: () => Node,
  ) {}

  /** The first living node of that name. */
  readonly find = (name: string): Node => {
    const node = this._root().find(name) ?? app.scene.find(name);
    if (!node) throw new Error(`There is no "${name}" to be seen.`);
    return node;
  };

  readonly frame = async (): Promise<void> => {
    await this._nextFrame();
    await assets.whenIdle();
  };

  /** Seconds of the game, however few frames a busy machine draws in them. */
  readonly wait = async (seconds: number): Promise<void> => {
    const end = app.time + seconds - FRAME / 2;
    while (app.time < end) await this.frame();
  };

  /** Waits until something is so. Gives up after `limit` seconds. */
  readonly until = async (test: () => unknown, what = String(test), limit = 20): Promise<void> => {
    const end = app.time + limit;
    while (!test()) {
      if (app.time > end) throw new Error(`Waited ${limit} s in vain for: ${what}`);
      await this.frame();
    }
  };

  readonly press = (key: string): void => input.keyDown(key);
  readonly release = (key: string): void => input.keyUp(key);

  /** Puts a finger down and leaves it there; gives what moves and lifts it. */
  readonly touch = async (target: Target): Promise<Finger> => {
    const finger = new Finger(this._nextFinger++, this, this.pointOf(target));
    await this.frame();
    return finger;
  };

  /** A tap, or with more seconds a long press. */
  readonly tap = async (target: Target, seconds = TAP_TIME): Promise<void> => {
    const finger = await this.touch(target);
    await this.wait(seconds);
    await finger.lift();
  };

  /** Takes a thing to one place after another, and lets go there. */
  readonly drag = async (target: Target, ...ways: Target[]): Promise<void> => {
    const finger = await this.touch(target);
    for (const way of ways) await finger.moveTo(way);
    await finger.lift();
  };

  /** Where on the screen the player sees it. */
  pointOf(target: Target): Vec2 {
    if (typeof target === 'string') return this.pointOf(this.find(target));
    if (!('worldTransform' in target)) {
      const root = this._root();
      return worldToScreen(root, root.convertToWorldSpaceAR(target));
    }
    const { x, y, width, height } = target.getOwnBoxToWorld();
    return worldToScreen(target, { x: x + width / 2, y: y + height / 2 });
  }
}

/** One finger on the screen. */
export class Finger {
  constructor(
    private readonly _id: number,
    private readonly _hands: Hands,
    private _at: Vec2,
  ) {
    input.touchBegan(_id, _at.x, _at.y);
  }

  readonly moveTo = async (target: Target, seconds = SWIPE_TIME): Promise<void> => {
    const { x, y } = this._hands.pointOf(target);
    await this.moveBy(x - this._at.x, y - this._at.y, seconds);
  };

  /** Screen pixels to the right and up. */
  readonly moveBy = async (x: number, y: number, seconds = SWIPE_TIME): Promise<void> => {
    const from = this._at;
    const begin = app.time - FRAME;
    for (let part = 0; part < 0.999; ) {
      part = Math.min(1, (app.time - begin) / seconds);
      this._move(from.x + x * part, from.y + y * part);
      await this._hands.frame();
    }
  };

  readonly lift = async (): Promise<void> => {
    input.touchEnded(this._id, this._at.x, this._at.y);
    await this._hands.frame();
  };

  private _move(x: number, y: number): void {
    this._at = { x, y };
    input.touchMoved(this._id, x, y);
  }
}
