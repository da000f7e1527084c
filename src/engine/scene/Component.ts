import { getHost } from '../host';
import type { Collider } from '../physics/Collider';
import type { Contact } from '../physics/Contact';
import type { Node } from './Node';
import { scheduler } from './scheduler';

type FrameHook = 'update' | 'lateUpdate';
type LifeHook = 'onLoad' | 'start' | 'onEnable' | 'onDisable' | 'onRest' | 'onWake' | 'onDestroy';

/**
 * A piece of behaviour on a node. Its public fields are its properties: a prefab sets them and a copy
 * takes them over. Fields that begin with an underscore are its state and start anew in a copy.
 */
export class Component {
  /** The node that carries this component; set before any hook runs. */
  declare node: Node;

  /** Made at run time by another component, which makes it anew in a copy of the node. */
  get transient(): boolean {
    return false;
  }

  /** @internal */ _loaded = false;
  /** @internal */ _started = false;
  /** @internal */ _running = false;
  private _resting = false;
  private _enabled = true;
  private _destroyed = false;

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (this._enabled === value) return;
    this._enabled = value;
    this._refreshRunning();
  }

  /** False once the component or its node has been destroyed. */
  get isValid(): boolean {
    return !this._destroyed;
  }

  /** Once, when the node first becomes active in the running scene. */
  onLoad(): void {}
  /** Once, before the first `update`. */
  start(): void {}
  /** @param _dt seconds since the last frame */
  update(_dt: number): void {}
  /** After every `update` of the frame. */
  lateUpdate(_dt: number): void {}
  onEnable(): void {}
  onDisable(): void {}
  onDestroy(): void {}
  /** Time begins to stand still for its node, hidden or not; and it goes on. */
  onRest(): void {}
  onWake(): void {}

  /** Called inside the physics step; they may change anything in the tree. */
  onBeginContact(_contact: Contact, _self: Collider, _other: Collider): void {}
  /** In every step while the two touch. */
  onPreSolve(_contact: Contact, _self: Collider, _other: Collider): void {}
  onEndContact(_contact: Contact, _self: Collider, _other: Collider): void {}

  destroy(): void {
    if (this._destroyed) return;
    this._destroyed = true;
    this._refreshRunning();
    this.node._forget(this);
    if (this._loaded) this._call('onDestroy');
  }

  /** @internal Runs a hook. When it fails that is logged, and the scene and the frame go on. */
  _call(hook: LifeHook): void {
    try {
      this[hook]();
    } catch (error) {
      getHost().log('error', `${this.constructor.name}.${hook} failed`, error);
    }
  }

  /** @internal Brings the component in line with its node: loads, switches on or off. */
  _refreshRunning(): void {
    const active = !this._destroyed && !!this.node?.activeInScene;
    if (active && !this._loaded) {
      this._loaded = true;
      this._call('onLoad');
      this._refreshRest();
      if (this._destroyed) return;
    }
    const running = active && this._enabled && this.node.activeInScene;
    if (running === this._running) return;
    this._running = running;
    if (running) {
      scheduler.enable(this);
      this._call('onEnable');
    } else {
      scheduler.disable(this);
      this._call('onDisable');
    }
  }

  /** @internal */
  _refreshRest(): void {
    const { atRest } = this.node;
    if (!this._loaded || this._destroyed || atRest === this._resting) return;
    this._resting = atRest;
    this._call(atRest ? 'onRest' : 'onWake');
  }

  /** @internal Whether a subclass, or this very object, has filled the hook. */
  _hasHook(hook: FrameHook): boolean {
    return this[hook] !== Component.prototype[hook];
  }
}

// biome-ignore lint/suspicious/noExplicitAny: components are made without arguments; their class decides the rest
export type ComponentClass<T extends Component = Component> = new (...args: any[]) => T;
