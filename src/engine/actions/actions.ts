/*
 * Makes the actions that move, fade, scale and turn nodes, report numbers, wait and call back, and
 * the ones that combine others. TweenTo, JumpTo and BezierTo read the node's start values in
 * `begin` and overwrite them on every update. TweenBy and JumpBy remember how much they have added
 * and add only the rest, so they can share a node with others. Start values and sums are kept in
 * the action itself, so one instance can't serve two nodes at the same time.
 */
import type { Node } from '../scene/Node';
import { type Action, TimedAction } from './Action';
import { Call, Forever, Parallel, Repeat, Sequence } from './compose';

/** Properties of a node that can be tweened. */
export type NodeNumbers = Partial<
  Record<
    | 'x'
    | 'y'
    | 'scaleX'
    | 'scaleY'
    | 'scale'
    | 'angle'
    | 'opacity'
    | 'width'
    | 'height'
    | 'anchorX'
    | 'anchorY',
    number
  >
>;

/** Brings some of a node's numbers to given values, and leaves the others alone. */
class TweenTo extends TimedAction {
  /**
   * Key, start and end of each number. `begin` fills it anew, so an action that runs again starts
   * from where the node stands then.
   */
  private _from: [keyof NodeNumbers, number, number][] = [];

  constructor(
    duration: number,
    private readonly _to: NodeNumbers,
  ) {
    super(duration);
  }

  override begin(node: Node): void {
    super.begin(node);
    this._from = (Object.keys(this._to) as (keyof NodeNumbers)[]).map((key) => [
      key,
      node[key],
      this._to[key]!,
    ]);
  }

  update(progress: number): void {
    for (const [key, from, to] of this._from) {
      // From 100 to 200, progress 0.25 gives 125. The end value is set outright, since the sum
      // could miss it by a rounding error.
      this.node[key] = progress === 1 ? to : from + (to - from) * progress;
    }
  }
}

/** Adds to a node's numbers, so that several of them on one node add up. */
class TweenBy extends TimedAction {
  /**
   * The progress whose share is already in the node. `begin` has to clear it, or a second run
   * would start by taking the first one back.
   */
  private _done = 0;

  constructor(
    duration: number,
    private readonly _by: NodeNumbers,
  ) {
    super(duration);
  }

  override begin(node: Node): void {
    super.begin(node);
    this._done = 0;
  }

  update(progress: number): void {
    // With x by 100, progress 0.3 and then 0.5 add 30 and then 20. An easing that swings back
    // gives a negative step, which takes some away again.
    const step = progress - this._done;
    this._done = progress;
    for (const key in this._by) {
      this.node[key as keyof NodeNumbers] += this._by[key as keyof NodeNumbers]! * step;
    }
  }
}

/** A way in hops. */
abstract class Jump extends TimedAction {
  constructor(
    duration: number,
    protected readonly _x: number,
    protected readonly _y: number,
    private readonly _height: number,
    private readonly _jumps: number,
  ) {
    super(duration);
  }

  protected _lift(progress: number): number {
    // The part of the current hop that is done. With 2 jumps, progress 0.25 is the middle of the
    // first hop, 0.5. At progress 1 a whole number of jumps gives 0, so the node lands without any
    // lift left.
    const hop = (progress * this._jumps) % 1;
    // The parabola 4h(1 - h) is 0 at both ends of a hop and 1 in its middle, so the top is exactly
    // `_height`.
    return this._height * 4 * hop * (1 - hop);
  }
}

class JumpTo extends Jump {
  private _fromX = 0;
  private _fromY = 0;

  override begin(node: Node): void {
    super.begin(node);
    this._fromX = node.x;
    this._fromY = node.y;
  }

  /**
   * Sets the whole position from the start values, so anything else that moves the node meanwhile
   * is overwritten.
   */
  update(progress: number): void {
    this.node.setPosition(
      this._fromX + (this._x - this._fromX) * progress,
      this._fromY + (this._y - this._fromY) * progress + this._lift(progress),
    );
  }
}

/** Jumps add up: who is sent up again in the air still comes down to where he stood. */
class JumpBy extends Jump {
  /**
   * The part of the way, lift included, that is already in the node's position.
   */
  private _doneX = 0;
  private _doneY = 0;

  override begin(node: Node): void {
    super.begin(node);
    this._doneX = 0;
    this._doneY = 0;
  }

  update(progress: number): void {
    const { node } = this;
    const x = this._x * progress;
    const y = this._y * progress + this._lift(progress);
    // Adds only the change since the last step. With y by 0 and height 50, the 50 added up to the
    // top are taken away again by the landing, whatever others have added in between.
    node.setPosition(node.x + x - this._doneX, node.y + y - this._doneY);
    this._doneX = x;
    this._doneY = y;
  }
}

class BezierTo extends TimedAction {
  private _x0 = 0;
  private _y0 = 0;

  constructor(
    duration: number,
    private readonly _points: [number, number, number, number, number, number],
  ) {
    super(duration);
  }

  override begin(node: Node): void {
    super.begin(node);
    this._x0 = node.x;
    this._y0 = node.y;
  }

  update(t: number): void {
    const [x1, y1, x2, y2, x3, y3] = this._points;
    const u = 1 - t;
    // The weights of start, two control points and end add up to 1. At t = 0.5 they are 0.125,
    // 0.375, 0.375 and 0.125; at 0 only the start counts and at 1 only the end, so the node
    // arrives exactly.
    const [a, b, c, d] = [u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t];
    this.node.setPosition(
      a * this._x0 + b * x1 + c * x2 + d * x3,
      a * this._y0 + b * y1 + c * y2 + d * y3,
    );
  }
}

/** Reports a number on its way from one value to another; the last report is the end value itself. */
export class TweenFloat extends TimedAction {
  constructor(
    duration: number,
    private readonly _from: number,
    private readonly _to: number,
    private readonly _report: (value: number) => void,
  ) {
    super(duration);
  }

  update(progress: number): void {
    // Reports come from steps and not from `begin`, so the start value itself may never be
    // reported. Set it beforehand where it matters.
    this._report(progress === 1 ? this._to : this._from + (this._to - this._from) * progress);
  }

  /** The way back. */
  reverse(): TweenFloat {
    // A new action with the two ends exchanged. It has the same duration and callback, but no
    // easing or tag is carried over.
    return new TweenFloat(this.duration, this._to, this._from, this._report);
  }
}

class Delay extends TimedAction {
  /**
   * Nothing happens on the way: TimedAction counts the time and gives back what is left over at
   * the end.
   */
  update(): void {}
}

/**
 * With a duration of 0 the first step already sets the end values and gives all of its time back
 * as left over.
 */
export const tweenTo = (duration: number, to: NodeNumbers) => new TweenTo(duration, to);
export const tweenBy = (duration: number, by: NodeNumbers) => new TweenBy(duration, by);
export const moveTo = (duration: number, x: number, y: number) => tweenTo(duration, { x, y });
export const moveBy = (duration: number, x: number, y: number) => tweenBy(duration, { x, y });
/**
 * Without `y` both directions get the same scale.
 */
export const scaleTo = (duration: number, x: number, y = x) =>
  tweenTo(duration, { scaleX: x, scaleY: y });
/**
 * This adds and does not multiply: by 0.5, a scale of 1 becomes 1.5 and a scale of 2 becomes 2.5.
 */
export const scaleBy = (duration: number, x: number, y = x) =>
  tweenBy(duration, { scaleX: x, scaleY: y });
export const rotateTo = (duration: number, angle: number) => tweenTo(duration, { angle });
export const rotateBy = (duration: number, angle: number) => tweenBy(duration, { angle });
export const fadeTo = (duration: number, opacity: number) => tweenTo(duration, { opacity });
/**
 * Starts from the node's present opacity, so a node that is to appear from nothing needs opacity 0
 * beforehand.
 */
export const fadeIn = (duration: number) => fadeTo(duration, 255);
export const fadeOut = (duration: number) => fadeTo(duration, 0);
/** A straight way with `jumps` arcs of `height` on top; a negative height sags. */
export const jumpTo = (duration: number, x: number, y: number, height: number, jumps = 1) =>
  new JumpTo(duration, x, y, height, jumps);
export const jumpBy = (duration: number, x: number, y: number, height: number, jumps = 1) =>
  new JumpBy(duration, x, y, height, jumps);
/** Two control points and the end, all in the parent's space. */
export const bezierTo = (
  duration: number,
  ...points: [x1: number, y1: number, x2: number, y2: number, x: number, y: number]
) => new BezierTo(duration, points);
export const tweenFloat = (
  duration: number,
  from: number,
  to: number,
  report: (value: number) => void,
) => new TweenFloat(duration, from, to, report);

export const delay = (duration: number) => new Delay(duration);
export const call = (callback: (node: Node) => void) => new Call(callback);
/** Sets numbers at once, within a sequence. */
export const put = (values: NodeNumbers) => call((node) => void Object.assign(node, values));
export const show = () => call((node) => void (node.active = true));
export const hide = () => call((node) => void (node.active = false));
export const destroySelf = () => call((node) => node.destroy());
export const seq = (...steps: Action[]) => new Sequence(steps);
export const all = (...parts: Action[]) => new Parallel(parts);
/**
 * The count comes first here, but second in the constructor of Repeat.
 */
export const repeat = (times: number, action: Action) => new Repeat(action, times);
export const forever = (action: Action) => new Forever(action);
