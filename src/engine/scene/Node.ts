import type { Action } from '../actions/Action';
import { actionManager } from '../actions/actionManager';
import { getHost } from '../host';
import type { Component, ComponentClass } from './Component';
import { Change, changeList } from './changes';
import { Emitter, type Listener } from './Emitter';
import { Affine, type Color, type Rect, type Vec2, WHITE } from './geometry';

/** Events that every node sends of itself. */
export const NodeEvent = {
  positionChanged: 'position-changed',
  scaleChanged: 'scale-changed',
  sizeChanged: 'size-changed',
  colorChanged: 'color-changed',
  childAdded: 'child-added',
  childRemoved: 'child-removed',
} as const;

/** The z order of what must lie above all its siblings. */
export const TOP_Z_INDEX = 32767;

/**
 * A thing in the scene: a place, a size, a look, children, components. y goes up, angles are degrees
 * counter-clockwise, sizes are design pixels before scaling. (0, 0) of a child is its parent's anchor point.
 *
 * Scripts hang fields of their own on nodes; they declare them by merging into this class's interface.
 */
export class Node {
  name: string;
  /** What kind of thing it is for those who touch it: ground, a figure. */
  group = 'default';

  /** Made at run time by a component of its parent, which makes it anew in a copy. */
  transient = false;

  private _parent: Node | null = null;
  private _children: Node[] = [];
  private _components: Component[] = [];
  private _events: Emitter | null = null;

  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _lean = 0;
  private _skewX = 0;
  private _skewY = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _opacity = 255;
  private _color: Readonly<Color> = WHITE;
  private _zIndex = 0;
  private _active = true;
  private _atRest = false;
  /** How many have asked for this node's rest. */
  private _rests = 0;
  private _leaving = false;
  private _destroyed = false;
  private _isScene = false;

  private _world = new Affine();
  private _worldStale = true;

  /** @internal What changed since the last picture. */
  _changes = 0;
  /** @internal The renderer's own record of this node. */
  _display: unknown = null;
  /** @internal True while the whole chain up to the running scene is active. */
  _live = false;

  constructor(name = '') {
    this.name = name;
  }

  // --- place and look

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    this.setPosition(value, this._y);
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    this.setPosition(this._x, value);
  }

  get position(): Vec2 {
    return { x: this._x, y: this._y };
  }
  set position(value: Vec2) {
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): void {
    if (x === this._x && y === this._y) return;
    this._x = x;
    this._y = y;
    this._moved();
    this._events?.emit(NodeEvent.positionChanged, this);
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this.setScale(value, this._scaleY);
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this.setScale(this._scaleX, value);
  }

  /** Both scales at once; reads the horizontal one. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(value: number) {
    this.setScale(value, value);
  }

  setScale(x: number, y = x): void {
    if (x === this._scaleX && y === this._scaleY) return;
    this._scaleX = x;
    this._scaleY = y;
    this._moved();
    this._events?.emit(NodeEvent.scaleChanged, this);
  }

  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    if (value === this._angle) return;
    this._angle = value;
    this._moved();
  }

  /** Degrees by which it is drawn turned. Only the picture turns: places, touches and bodies know nothing of it. */
  get lean(): number {
    return this._lean;
  }
  set lean(value: number) {
    this._lean = value;
    changeList.note(this, Change.transform);
  }

  /** Degrees by which upright lines tilt to the right. Touches follow; bodies keep their shape. */
  get skewX(): number {
    return this._skewX;
  }
  set skewX(value: number) {
    if (value === this._skewX) return;
    this._skewX = value;
    this._moved();
  }

  /** Degrees by which level lines rise to the right. */
  get skewY(): number {
    return this._skewY;
  }
  set skewY(value: number) {
    if (value === this._skewY) return;
    this._skewY = value;
    this._moved();
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setContentSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setContentSize(this._width, value);
  }

  setContentSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    changeList.note(this, Change.content);
    this._events?.emit(NodeEvent.sizeChanged, this);
  }

  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.setAnchorPoint(value, this._anchorY);
  }

  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.setAnchorPoint(this._anchorX, value);
  }

  setAnchorPoint(x: number, y: number): void {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    changeList.note(this, Change.content);
  }

  /** 0 to 255, multiplied down the tree. Tweens may aim past either end. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    const clamped = Math.min(255, Math.max(0, value));
    if (clamped === this._opacity) return;
    this._opacity = clamped;
    changeList.note(this, Change.look);
  }

  /** Tints this node's own picture, never its children. */
  get color(): Readonly<Color> {
    return this._color;
  }
  set color(value: Readonly<Color>) {
    this._color = value;
    changeList.note(this, Change.look);
    this._events?.emit(NodeEvent.colorChanged, this);
  }

  /** Order among siblings; equal ones draw in the order of attaching, a later one above. */
  get zIndex(): number {
    return this._zIndex;
  }
  set zIndex(value: number) {
    if (value === this._zIndex) return;
    this._zIndex = value;
    if (this._parent) changeList.note(this._parent, Change.children);
  }

  // --- life

  /** False once the node has been destroyed. */
  get isValid(): boolean {
    return !this._destroyed;
  }

  /** A node that is not active is not drawn, takes no touches and has no bodies; nor have its children. */
  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    changeList.note(this, Change.look);
    this._refreshLive();
  }

  get activeInScene(): boolean {
    return this._live;
  }

  /**
   * Time stands still here and for all below until everybody who asked for it has called what this gives him: nothing
   * is updated, actions and node-bound timers wait, and so does the whole physics world while one of its bodies rests.
   * Messages and touches still arrive.
   */
  rest(): () => void {
    this._rests++;
    this._refreshRest();
    let bResting = true;
    return () => {
      if (bResting) this._rests--;
      bResting = false;
      this._refreshRest();
    };
  }

  /** Whether time stands still here. */
  get atRest(): boolean {
    return this._atRest;
  }

  private _refreshRest(): void {
    const atRest = this._rests > 0 || !!this._parent?._atRest;
    if (atRest === this._atRest) return;
    this._atRest = atRest;
    for (const component of [...this._components]) component._refreshRest();
    for (const child of [...this._children]) child._refreshRest();
  }

  /** Makes this node the running scene: from now on it and all below it live. */
  runAsScene(): void {
    this._isScene = true;
    this._refreshLive();
  }

  destroy(): void {
    if (this._leaving) return;
    this.removeFromParent();
    this._destroyTree();
  }

  /** Runs exactly once for every node that goes, also when it goes with its parent. Overrides call it last. */
  protected _onPreDestroy(): void {}

  private _destroyTree(): void {
    if (this._leaving) return;
    this._leaving = true;
    try {
      this._onPreDestroy();
    } catch (error) {
      getHost().log('error', `"${this.name}" could not take its leave`, error);
    }
    this._destroyed = true;
    for (const component of [...this._components]) component.destroy();
    for (const child of [...this._children]) child._destroyTree();
    actionManager.stopAll(this);
    this._live = false;
    this._events?.removeAllListeners();
    changeList.note(this, Change.all);
  }

  private _refreshLive(): void {
    const live = !this._destroyed && this._active && (this._isScene || !!this._parent?._live);
    if (live === this._live) return;
    this._live = live;
    for (const component of [...this._components]) {
      if (this._live !== live) return;
      component._refreshRunning();
    }
    for (const child of [...this._children]) {
      if (this._live !== live) return;
      if (child._parent === this) child._refreshLive();
    }
  }

  // --- family

  get parent(): Node | null {
    return this._parent;
  }
  /** Keeps the local position. Actions, body and touches of the node go on. */
  set parent(value: Node | null) {
    if (value === this._parent) return;
    if (value) value.addChild(this);
    else this.removeFromParent();
  }

  /** Goes to another parent and looks as before: the same place in the world, size, angle and facing. */
  moveInto(parent: Node): void {
    if (parent === this._parent) return;
    const { a, b, c, d, tx, ty } = this.worldTransform;

    parent.addChild(this);
    const up = parent.worldTransform;
    if (this._parent !== parent || up.singular) return;
    const origin = up.applyInverse(tx, ty);
    const right = up.applyInverse(up.tx + a, up.ty + b);
    const top = up.applyInverse(up.tx + c, up.ty + d);
    // Mirrored things stay upright: it is x that is turned over. At scale 0 there is nothing to measure.
    const area = right.x * top.y - right.y * top.x;
    const facing = area < 0 ? -1 : 1;
    this.setPosition(origin.x, origin.y);
    this.setScale(facing * Math.hypot(right.x, right.y), Math.hypot(top.x, top.y));
    if (area !== 0) this.angle = (Math.atan2(-top.x, top.y) * 180) / Math.PI || 0;
  }

  /** In the order of attaching, whatever the z order. */
  get children(): readonly Node[] {
    return this._children;
  }

  addChild<T extends Node>(child: T, zIndex?: number, name?: string): T {
    const fault = this._faultOf(child);
    if (fault) {
      getHost().log('warn', `"${child.name}" can't go into "${this.name}": ${fault}`);
      return child;
    }
    if (zIndex !== undefined) child._zIndex = zIndex;
    if (name !== undefined) child.name = name;
    if (child._parent) child._detach();
    child._parent = this;
    this._children.push(child);
    child._moved();
    changeList.note(this, Change.children);
    child._refreshRest();
    child._refreshLive();
    this._events?.emit(NodeEvent.childAdded, child);
    return child;
  }

  private _faultOf(child: Node): string | null {
    if (child._destroyed || this._destroyed) return 'one of them is destroyed';
    return child === this || this.isDescendantOf(child) ? 'it would contain itself' : null;
  }

  /** Leaves the parent without being destroyed. */
  removeFromParent(): void {
    if (!this._parent) return;
    this._detach();
    this._moved();
    this._refreshLive();
    this._refreshRest();
  }

  destroyAllChildren(): void {
    for (const child of [...this._children]) child.destroy();
  }

  /** Moves a child to another place in the order of attaching. */
  setSiblingIndex(index: number): void {
    const siblings = this._parent?._children;
    if (!siblings) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(index, 0, this);
    changeList.note(this._parent!, Change.children);
  }

  getChildByName(name: string): Node | null {
    return this._children.find((child) => child.name === name) ?? null;
  }

  /** The first node of that name below this one, parents before children. */
  find(name: string): Node | null {
    for (const child of this._children) {
      const found = child.name === name ? child : child.find(name);
      if (found) return found;
    }
    return null;
  }

  /** Calls back for this node and all below it, parents before children. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (const child of [...this._children]) child.walk(visit);
  }

  isDescendantOf(other: Node): boolean {
    for (let node = this._parent; node; node = node._parent) if (node === other) return true;
    return false;
  }

  private _detach(): void {
    const parent = this._parent!;
    parent._children.splice(parent._children.indexOf(this), 1);
    this._parent = null;
    changeList.note(parent, Change.children);
    parent._events?.emit(NodeEvent.childRemoved, this);
  }

  // --- components

  get components(): readonly Component[] {
    return this._components;
  }

  /** Loads the component within the call when the node is live; `start` follows before its first update. */
  addComponent<T extends Component>(type: ComponentClass<T>, props?: Partial<T>): T {
    const component = new type();
    this._attach(component);
    if (props) Object.assign(component, props);
    component._refreshRunning();
    return component;
  }

  /** @internal Puts a component on the node without waking it. */
  _attach(component: Component): void {
    component.node = this;
    this._components.push(component);
    changeList.note(this, Change.content);
  }

  /** @internal What the component has heard here goes with it. */
  _forget(component: Component): void {
    const index = this._components.indexOf(component);
    if (index >= 0) this._components.splice(index, 1);
    this._events?.offOwner(component);
    changeList.note(this, Change.content);
  }

  /** The first component of that class or of one derived from it. */
  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    for (const component of this._components) if (component instanceof type) return component;
    return null;
  }

  getComponents<T extends Component>(type: ComponentClass<T>): T[] {
    return this._components.filter((component): component is T => component instanceof type);
  }

  getComponentInChildren<T extends Component>(type: ComponentClass<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this._children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentClass<T>): T[] {
    const found: T[] = [];
    this.walk((node) => found.push(...node.getComponents(type)));
    return found;
  }

  removeComponent(target: Component | ComponentClass): void {
    const component = typeof target === 'function' ? this.getComponent(target) : target;
    component?.destroy();
  }

  // --- events and actions

  on(event: string, listener: Listener, owner?: unknown): void {
    this._events ??= new Emitter();
    this._events.on(event, listener, owner);
  }

  once(event: string, listener: Listener): void {
    this._events ??= new Emitter();
    this._events.once(event, listener);
  }

  off(event: string, listener?: Listener, owner?: unknown): void {
    this._events?.off(event, listener, owner);
  }

  emit(event: string, ...args: unknown[]): void {
    this._events?.emit(event, ...args);
  }

  hasListener(event: string): boolean {
    return this._events?.hasListener(event) ?? false;
  }

  runAction<T extends Action>(action: T): T {
    return actionManager.run(this, action);
  }

  stopAction(action: Action): void {
    actionManager.stop(this, action);
  }

  stopActionByTag(tag: number): void {
    actionManager.stopByTag(this, tag);
  }

  /** Values stay as they are; later steps and callbacks do not run. */
  stopAllActions(): void {
    actionManager.stopAll(this);
  }

  // --- spaces

  /** From this node's space to the world's, whose origin is the lower left corner of the unmoved screen. */
  get worldTransform(): Affine {
    if (this._worldStale) this._refreshWorld();
    return this._world;
  }

  /** A point relative to this node's anchor, in world space. */
  convertToWorldSpaceAR(point: Vec2): Vec2 {
    return this.worldTransform.apply(point.x, point.y);
  }

  /** A world point in this node's space, relative to its anchor. */
  convertToNodeSpaceAR(point: Vec2): Vec2 {
    return this.worldTransform.applyInverse(point.x, point.y);
  }

  get worldPosition(): Vec2 {
    const world = this.worldTransform;
    return { x: world.tx, y: world.ty };
  }
  set worldPosition(value: Vec2) {
    this.position = this._parent ? this._parent.convertToNodeSpaceAR(value) : value;
  }

  get worldAngle(): number {
    const world = this.worldTransform;
    return (Math.atan2(world.b, world.a) * 180) / Math.PI;
  }

  /** Upright box around this node's own rectangle, in its parent's space. */
  getBoundingBox(): Rect {
    const local = new Affine();
    this._writeLocal(local);
    return this._boxThrough(local);
  }

  /** Upright box around this node's own rectangle, in world space. */
  getOwnBoxToWorld(): Rect {
    return this._boxThrough(this.worldTransform);
  }

  /** Like `getOwnBoxToWorld`, widened by all active children that have a size. */
  getBoundingBoxToWorld(): Rect {
    let box = this.getOwnBoxToWorld();
    for (const child of this._children) {
      if (!child._active) continue;
      const inner = child.getBoundingBoxToWorld();
      if (inner.width > 0 && inner.height > 0) box = box.union(inner);
    }
    return box;
  }

  /** Whether a world point lies in this node's own rectangle, turned and scaled as it is shown. */
  containsWorldPoint(point: Vec2): boolean {
    const world = this.worldTransform;
    if (world.singular) return false;
    const local = world.applyInverse(point.x, point.y);
    const left = -this._anchorX * this._width;
    const bottom = -this._anchorY * this._height;
    return (
      local.x >= left &&
      local.x <= left + this._width &&
      local.y >= bottom &&
      local.y <= bottom + this._height
    );
  }

  private _boxThrough(transform: Affine): Rect {
    return transform.applyRect(
      -this._anchorX * this._width,
      -this._anchorY * this._height,
      this._width,
      this._height,
    );
  }

  private _moved(): void {
    changeList.note(this, Change.transform);
    this._staleWorld();
  }

  /** When a node's world place is stale, so is that of all below it; the walk ends where that holds already. */
  private _staleWorld(): void {
    if (this._worldStale) return;
    this._worldStale = true;
    for (const child of this._children) child._staleWorld();
  }

  private _writeLocal(out: Affine): void {
    const radians = (this._angle * Math.PI) / 180;
    const cos = this._angle === 0 ? 1 : Math.cos(radians);
    const sin = this._angle === 0 ? 0 : Math.sin(radians);
    out.a = cos * this._scaleX;
    out.b = sin * this._scaleX;
    out.c = -sin * this._scaleY;
    out.d = cos * this._scaleY;
    out.tx = this._x;
    out.ty = this._y;
    if (this._skewX === 0 && this._skewY === 0) return;
    const level = radians + (this._skewY * Math.PI) / 180;
    const upright = radians - (this._skewX * Math.PI) / 180;
    out.a = Math.cos(level) * this._scaleX;
    out.b = Math.sin(level) * this._scaleX;
    out.c = -Math.sin(upright) * this._scaleY;
    out.d = Math.cos(upright) * this._scaleY;
  }

  private _refreshWorld(): void {
    this._writeLocal(this._world);
    this._worldStale = false;
    if (this._parent) this._world.nestIn(this._parent.worldTransform);
  }
}
