/*
 * Passes the life cycle hooks of a component on to plain callbacks, so that an object which is not
 * a component can follow its node's life. `ViewBase` adds one to itself in its constructor and
 * sets the load, start and update callbacks.
 */
import { Component } from '@/engine';

type Callback = () => void;

/** Tells somebody else what happens to its node. */
export class LifeCycleMonitor extends Component {
  /**
   * Each hook has room for one callback: setting another replaces it, and null makes the hook do
   * nothing.
   */
  fOnLoad: Callback | null = null;
  fStart: Callback | null = null;
  fUpdate: ((dt: number) => void) | null = null;
  fOnDestroy: Callback | null = null;
  fOnEnable: Callback | null = null;
  fOnDisable: Callback | null = null;

  /** A copy of the node must not report to the same listener. */
  override get transient(): boolean {
    return true;
  }

  /**
   * Must be set before the node loads: a callback that comes later is not called for a hook that
   * has already run.
   */
  setOnLoadCallback(callback: Callback | null): void {
    this.fOnLoad = callback;
  }
  setStartCallback(callback: Callback | null): void {
    this.fStart = callback;
  }
  setUpdateCallback(callback: ((dt: number) => void) | null): void {
    this.fUpdate = callback;
  }
  setOnDestroyCallback(callback: Callback | null): void {
    this.fOnDestroy = callback;
  }
  setOnEnableCallback(callback: Callback | null): void {
    this.fOnEnable = callback;
  }
  setOnDisableCallback(callback: Callback | null): void {
    this.fOnDisable = callback;
  }

  override onLoad(): void {
    this.fOnLoad?.();
  }
  override start(): void {
    this.fStart?.();
  }
  override update(dt: number): void {
    this.fUpdate?.(dt);
  }
  /**
   * `ViewBase` leaves this one unset and runs its own `onDestroy` from `_onPreDestroy`; setting it
   * there too would run the cleanup twice.
   */
  override onDestroy(): void {
    this.fOnDestroy?.();
  }
  override onEnable(): void {
    this.fOnEnable?.();
  }
  override onDisable(): void {
    this.fOnDisable?.();
  }
}
