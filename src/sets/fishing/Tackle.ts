import {
  type Action,
  all,
  Component,
  call,
  delay,
  forever,
  later,
  moveBy,
  type Node,
  on,
  rotateTo,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { middleOf } from '@/level/kit/actors/actor';
import { overlaps } from '@/level/touch/boxes';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Pixels of line at rest. */
export const SHORTEST = 50;
/** Pixels from the end of the line to where the hook holds. */
export const BARB = 44;
/** px/s */
const REELING = 500;
/** Seconds of a cast's way out, and of its way back. */
const CAST_TIME = 1;
/** Seconds between a catch and the next swing. */
const BREATHER = 0.2;
const SNATCH_TIME = 0.15;

/** What the hook may meet. */
export interface Bite {
  at: Node;
  when?: () => unknown;
  onBite: () => void;
}

/**
 * A line that swings, is cast and is reeled in. Its node's height is its length, and at angle 0 it hangs straight
 * down. The first child is the hook.
 */
export class Tackle extends Component {
  /** During a cast the first of them that is shown and touched bites. Then none does until `swingOn`. */
  bites: readonly Bite[] = [];

  /** From the cast until it can be cast again. */
  _bLineExtend = false;
  /** A bite is being played out. */
  _bContact = false;
  private _round: ((angle: number) => Action[]) | null = null;

  get hook(): Node {
    return this.node.children[0];
  }

  override lateUpdate(): void {
    this._hangHook();
    if (!this._bLineExtend || this._bContact) return;
    const bite = this.bites.find(
      ({ at, when }) => at.activeInScene && (!when || when()) && overlaps(this.hook, at),
    );
    if (!bite) return;
    this._bContact = true;
    bite.onBite();
  }

  /** Between casts it goes through such rounds, each from the angle at which it stands; before them, `first`. */
  swing(round: (angle: number) => Action[], ...first: Action[]): void {
    this._round = round;
    this._swingAfter(...first);
  }

  /** Out and back, the way it points. Nothing happens while it is out. */
  cast(length: number, soundId: number): void {
    if (this._bLineExtend) return;
    this._bLineExtend = true;
    mgrSound.play(soundId);
    this._swingAfter(
      tweenTo(CAST_TIME, { height: length }),
      tweenTo(CAST_TIME, { height: SHORTEST }),
      call(() => (this._bLineExtend = false)),
    );
  }

  /** It stays as it is. */
  halt(): void {
    this.node.stopAllActions();
  }

  /** The hook goes to a point of the world, the line ending so many pixels `short` of it. */
  stretchTo(world: Vec2, short = 0): void {
    const { node } = this;
    const from = node.worldPosition;
    const [x, y] = [world.x - from.x, world.y - from.y];
    this.halt();
    node.angle = (Math.atan2(x, -y) * 180) / Math.PI;
    node.height = Math.max(SHORTEST, Math.hypot(x, y) - short);
    this._hangHook();
  }

  // --- steps

  /** The line gets short, with a thing on its hook or without. */
  reelIn(thing?: Node): Action {
    return later(() => {
      this.halt();
      return all(on(this.node, this.shorten()), ...(thing ? [this._snatch(thing)] : []));
    });
  }

  /** After a bite it is ready for the next cast. */
  swingOn(after = BREATHER): Action {
    const ready = () => {
      this._bLineExtend = this._bContact = false;
      this._swingAfter();
    };
    return seq(delay(after), call(ready));
  }

  /** For the line's own node. */
  shorten(): Action {
    return later(({ height }) => tweenTo((height - SHORTEST) / REELING, { height: SHORTEST }));
  }

  /** It stays upright, and slips onto the hook wherever it was touched. */
  private _snatch(thing: Node): Action {
    thing.stopAllActions();
    thing.moveInto(this.hook);
    const { x, y } = this.hook.convertToNodeSpaceAR(middleOf(thing));
    return on(thing, moveBy(SNATCH_TIME, -x, -BARB - y));
  }

  private _swingAfter(...steps: Action[]): void {
    const round = this._round;
    const rounds = round ? [forever(later(({ angle }) => round(angle)))] : [];
    this.halt();
    this.node.runAction(seq(...steps, ...rounds));
  }

  private _hangHook(): void {
    this.hook.y = -this.node.height;
  }
}

/** A node turns from one angle to another at so many degrees a second. */
export const turn = (from: number, to: number, speed: number): Action =>
  rotateTo(Math.abs(to - from) / speed, to);
