import {
  type Action,
  Component,
  call,
  moveTo,
  type Node,
  quadIn,
  quadOut,
  RigidBody,
  screenToWorld,
  seq,
  type Vec2,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { levelOf } from '../bases/levelOf';
import { GROUND_Y } from '../measures';
import { wobble } from '../motion/wobble';
import { boxOf, liesInside, overlaps } from './boxes';
import type { DragRules, DropTarget } from './DragRules';
import { liftBody } from './liftBody';

/** Pixels that keep a tap apart from a drag, where a thing answers both. */
const TAP_SLACK = 6;
const GLIDE_TIME = 0.3;
const FALL_TIME = 1;
/** Among its siblings it is carried in front. */
const CARRIED_Z = 500;

/** Lets the player carry its node to a target. Made by `dragAndDrop`; switch it off or destroy it to end that. */
export class Draggable extends Component {
  rules: DragRules = {};

  /** The finger on it, where that is on the screen, and the way from there to the thing's anchor. */
  private _finger: { id: number; at: Vec2; grip: Vec2 } | null = null;
  /** A finger that can't take it now. */
  private _refused: number | null = null;
  private _axis: 'x' | 'y' | undefined;
  private _bCarried = false;
  /** In the world. Kept until it is back, even when it is caught on its way. */
  private _home: Vec2 | null = null;
  private _glide: Action | null = null;
  private _takenAt: Vec2 = { x: 0, y: 0 };
  /** Gives back its weight and its order. */
  private _putDown: (() => void) | null = null;

  /** A finger holds it, even if it hasn't moved it yet. */
  get isTouched(): boolean {
    return this._finger !== null;
  }

  get isCarried(): boolean {
    return this._bCarried;
  }

  /** Carried, or still gliding to its place. */
  get isHeld(): boolean {
    return this._putDown !== null;
  }

  override onLoad(): void {
    registerTouchHandler(this.node, this._onTouch, this);
  }

  override onDisable(): void {
    if (this._bCarried) this._land();
    this._finger = null;
    this._bCarried = false;
  }

  /** It slips from the finger that holds it, as if let go beside every target. */
  release(): void {
    const bCarried = this._bCarried;
    this._bCarried = false;
    this._finger = null;
    if (bCarried) this._miss();
  }

  /** The camera may move under a resting finger. */
  override lateUpdate(): void {
    if (this._bCarried) this._follow();
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'began') this._grip(event);
    if (event.id === this._refused && (event.isClick() || event.isPull())) wobble(this.node);
    if (event.id !== this._finger?.id) return;
    this._finger.at = event.getLocation();
    if (event.name === 'ended' || event.name === 'cancelled') this._letGo(event);
    else this._move(event);
  }

  private _grip(event: EventTouchEx): void {
    const { node, rules } = this;
    const bRefused = !this.enabled || (rules.when && !rules.when());
    this._refused = bRefused ? event.id : null;
    if (bRefused || this._finger) return;
    const at = event.getLocation();
    const [finger, anchor] = [screenToWorld(node, at), node.worldPosition];
    this._finger = { id: event.id, at, grip: { x: anchor.x - finger.x, y: anchor.y - finger.y } };
  }

  private _move(event: EventTouchEx): void {
    if (!this._bCarried) this._tryTake(event);
    if (!this._bCarried) return;
    this._follow();
    if (event.name === 'moved') this.rules.onMove?.();
  }

  private _tryTake(event: EventTouchEx): void {
    if (this.rules.ready && !this.rules.ready()) return;
    const { axis, onTap, threshold = onTap ? TAP_SLACK : 0 } = this.rules;
    const [from, at] = [event.getStartLocation(), event.getLocation()];
    const way = { x: Math.abs(at.x - from.x), y: Math.abs(at.y - from.y) };
    this._axis = axis === 'either' ? (way.x >= threshold ? 'x' : 'y') : axis;
    if ((this._axis ? way[this._axis] : Math.hypot(way.x, way.y)) < threshold) return;
    if (this._glide) this.node.stopAction(this._glide);
    this._home ??= this.node.worldPosition;
    this._putDown ??= this._lift();
    this._takenAt = this.node.position;
    this._bCarried = true;
    this.rules.onStart?.();
  }

  private _lift(): () => void {
    const { node } = this;
    const { zIndex } = node;
    const giveWeight = liftBody(node, this.rules.solid);
    node.zIndex = CARRIED_Z;
    return () => {
      node.zIndex = zIndex;
      giveWeight();
    };
  }

  private _follow(): void {
    const { node, _axis } = this;
    const { at, grip } = this._finger!;
    const { left = -Infinity, right = Infinity } = this.rules.bounds ?? {};
    const { bottom = -Infinity, top = Infinity } = this.rules.bounds ?? {};
    const finger = screenToWorld(node, at);
    const to = node.parent!.convertToNodeSpaceAR({ x: finger.x + grip.x, y: finger.y + grip.y });
    if (_axis !== 'y') node.x = Tools.clampf(to.x, left, right);
    if (_axis !== 'x') node.y = Tools.clampf(to.y, bottom, top);
    const body = node.getComponent(RigidBody);
    if (body) body.linearVelocity = { x: 0, y: 0 };
  }

  private _letGo(event: EventTouchEx): void {
    const bCarried = this._bCarried;
    this._bCarried = false;
    this._finger = null;
    if (bCarried) this._drop();
    if (event.isClick()) this._answerTap(event, bCarried);
    // It gave way too little, or not that way.
    else if (!bCarried) wobble(this.node);
  }

  /** Who only taps a thing that is to be carried sees that it is loose. What hears taps within it answers itself. */
  private _answerTap({ touched }: EventTouchEx, bCarried: boolean): void {
    const { onTap } = this.rules;
    if (onTap && !bCarried) onTap();
    else if (!onTap && touched === this.node) wobble(this.node);
  }

  private _drop(): void {
    const target = this.rules.targets?.find((each) => this._fits(each));
    if (target) this._handOver(target);
    else this._miss();
  }

  private _fits({ at, when, by = this.node, inside }: DropTarget): boolean {
    const test = inside ? liesInside : overlaps;
    return at.activeInScene && (!when || !!when()) && test(by, at);
  }

  private _handOver({ at, snap, again, onDrop }: DropTarget): void {
    const arrive = () => {
      this._land();
      if (!again) liftBody(this.node);
      onDrop?.();
    };
    if (!again) this.destroy();
    if (snap)
      this._glideTo(snap === true ? at.worldPosition : at.convertToWorldSpaceAR(snap), arrive);
    else arrive();
  }

  private _miss(): void {
    const { miss = 'home', homeIn, onMiss } = this.rules;
    const { x, y } = this.node;
    // Its bounds kept it where it was.
    if (x === this._takenAt.x && y === this._takenAt.y) wobble(this.node);
    if (miss === 'home') this._glideTo(this._home!, undefined, homeIn);
    else if (miss === 'fall') this._fall();
    else this._land();
    onMiss?.();
  }

  private _fall(): void {
    const { node } = this;
    const floor = levelOf(node).convertToWorldSpaceAR({ x: 0, y: this.rules.floor ?? GROUND_Y });
    const height = boxOf(node).yMin - floor.y;
    const rest = { x: node.worldPosition.x, y: node.worldPosition.y - height };
    if (height < 0) this._glideTo(rest);
    else if (node.getComponent(RigidBody)?.type === 'dynamic') this._land();
    else this._glideTo(rest, undefined, FALL_TIME, quadIn);
  }

  private _glideTo(world: Vec2, arrive = () => this._land(), time = GLIDE_TIME, ease = quadOut) {
    const { x, y } = this.node.parent!.convertToNodeSpaceAR(world);
    this._glide = this.node.runAction(seq(moveTo(time, x, y).ease(ease), call(arrive)));
  }

  private _land(): void {
    this._putDown?.();
    this._putDown = this._home = this._glide = null;
  }
}

/** Lets the player drag a thing, which needs a size, and tells what happens where he lets go. */
export const dragAndDrop = (thing: Node, rules: DragRules = {}): Draggable =>
  thing.addComponent(Draggable, { rules });
