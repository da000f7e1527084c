import { app, assets, input, Node, type Vec2, worldToScreen } from '@/engine';
import {
  bestSpotOf,
  nameOf,
  offScreenBy,
  ontoScreen,
  plus,
  spotOf,
  whyMissed,
  whyUnseen,
} from './aim';
import { Finger } from './Finger';

/** Steps on by one frame. The browser waits for its next picture; without a screen the clock is moved. */
export type NextFrame = () => Promise<void>;

/** A thing to touch: a node, its name, or a point of the level. */
export type Target = Node | string | Vec2;

/** What kind of hands they are. */
export interface Manner {
  /** How many may be on the screen at once. */
  fingers: number;
  /** The finger is the arrow of a mouse, and the game is told so. */
  isMouse?: boolean;
  /** Seconds for which he has played, if the game's clock goes on without him. */
  now?(): number;
  /** How far from its aim the next finger lands, in pixels. */
  miss(): Vec2;
}

/** For tests that measure what a touch does. */
const EXACT: Manner = { fingers: 10, miss: () => ({ x: 0, y: 0 }) };

const FRAME = 1 / 60;
/** Seconds that a tap lasts. */
const TAP_TIME = 0.08;
/** Seconds from one click of a hurried mouse to the next. */
const CLICK_TIME = 0.3;

/** Fingers, keys and eyes of a player. They reach the game through the same door as the real ones, and no further. */
export class Hands {
  private _fingers: Finger[] = [];
  private _frame: Promise<void> | null = null;

  constructor(
    private readonly _nextFrame: NextFrame,
    /** The tree in which names are looked up; changes with every scene. */
    private readonly _root: () => Node | undefined,
    readonly manner = EXACT,
    /** Once it is won or lost, the moves that are left touch nothing and wait for nothing. */
    readonly isOver = () => false,
  ) {}

  /** The first node of that name, shown or not. */
  readonly find = (name: string): Node => {
    const node = this._root()?.find(name) ?? app.scene.find(name);
    if (!node) throw new Error(`There is no "${name}" to be seen.`);
    return node;
  };

  /** All nodes of that name that can be seen. */
  readonly findAll = (name: string): Node[] => {
    const found: Node[] = [];
    app.scene.walk((node) => node.name === name && !whyUnseen(node) && found.push(node));
    return found;
  };

  readonly sees = (name: string): boolean => this.findAll(name).length > 0;

  /** Seconds on his clock, which is the game's unless he has one of his own. */
  readonly now = (): number => this.manner.now?.() ?? app.time;

  /** Moves that are made side by side share their frames. */
  readonly frame = (): Promise<void> =>
    (this._frame ??= Promise.resolve()
      .then(this._nextFrame)
      .then(() => assets.whenIdle())
      .finally(() => (this._frame = null)));

  /** Seconds of the game, however few frames a busy machine draws in them. */
  readonly wait = async (seconds: number): Promise<void> => {
    const end = this.now() + seconds - FRAME / 2;
    while (this.now() < end) {
      await this.frame();
      if (this.isOver()) return;
    }
  };

  /** Waits until something is so. Gives up after `limit` seconds. */
  readonly until = async (test: () => unknown, what = String(test), limit = 20): Promise<void> => {
    const end = this.now() + limit;
    if (this.isOver()) await this.frame();
    while (!this.isOver() && !test()) {
      if (this.now() > end) throw new Error(`Waited ${limit} s in vain for: ${what}`);
      await this.frame();
    }
  };

  readonly press = (key: string): void => input.keyDown(key);
  readonly release = (key: string): void => input.keyUp(key);

  /** Puts a finger down and leaves it there; gives what moves and lifts it. */
  readonly touch = async (target: Target): Promise<Finger> => {
    const miss = this.manner.miss();
    const finger = new Finger(this, this.isOver() ? miss : this._landing(target, miss), miss);
    this._fingers.push(finger);
    await this.frame();
    return finger;
  };

  /** A tap, or with more seconds a long press. */
  readonly tap = (target: Target, seconds = TAP_TIME): Promise<void> =>
    this._stroke(target, () => this.wait(seconds));

  /** Several fingers at once; a mouse clicks one after the other, as fast as it can. */
  readonly tapTogether = async (...targets: Target[]): Promise<void> => {
    const fingers: Finger[] = [];
    for (const target of targets) {
      if (this.manner.isMouse) await this.tap(target, CLICK_TIME);
      else fingers.push(await this.touch(target));
    }
    for (const finger of fingers) await finger.lift();
  };

  /** Takes a thing to one place after another, and lets go there. */
  readonly drag = (target: Target, ...ways: Target[]): Promise<void> =>
    this._stroke(target, async (finger) => {
      for (const way of ways) await finger.moveTo(way);
    });

  /** One stroke through the points, at so many pixels a second. */
  readonly draw = ([first, ...rest]: readonly Target[], speed?: number): Promise<void> =>
    this._stroke(first, (finger) => finger.follow(rest, speed));

  /** To the right and the left, so many times. */
  readonly rub = (target: Target, times?: number, reach?: Vec2): Promise<void> =>
    this._stroke(target, (finger) => finger.rub(times, reach));

  /** Where on the screen the player sees it. */
  readonly pointOf = (target: Target): Vec2 => {
    const thing = this._resolve(target);
    if (thing instanceof Node) return spotOf(thing);
    const root = this._root() ?? app.scene;
    return worldToScreen(root, root.convertToWorldSpaceAR(thing));
  };

  private _resolve(target: Target): Node | Vec2 {
    return typeof target === 'string' ? (this.findAll(target)[0] ?? this.find(target)) : target;
  }

  private async _stroke(target: Target, move: (finger: Finger) => Promise<void>): Promise<void> {
    const finger = await this.touch(target);
    await move(finger).finally(finger.lift);
  }

  /** Where the finger comes down; a touch that no player could make is refused. */
  private _landing(target: Target, miss: Vec2): Vec2 {
    this._fingers = this._fingers.filter((finger) => finger.isDown);
    const thing = this._resolve(target);
    const name = thing instanceof Node ? `"${nameOf(thing)}"` : `(${thing.x}, ${thing.y})`;
    const refuseIf = (why: string | false) => {
      if (why) throw new Error(`A player can't touch ${name}: ${why}.`);
    };
    const { fingers } = this.manner;
    refuseIf(this._fingers.length >= fingers && `he has ${fingers} finger(s), and none is free`);
    refuseIf(thing instanceof Node && whyUnseen(thing));
    const aim = thing instanceof Node ? bestSpotOf(thing) : this.pointOf(thing);
    refuseIf(offScreenBy(aim) > 0 && `it is ${offScreenBy(aim)} px off the screen`);
    const point = ontoScreen(plus(aim, miss));
    refuseIf(thing instanceof Node && whyMissed(thing, point));
    return point;
  }
}
