import { getHost } from '../host';
import type { Component } from './Component';

/** Calls the frame hooks of all running components, in the order in which they were switched on. */
class Scheduler {
  private _starting: Component[] = [];
  private _updating: Component[] = [];
  private _lateUpdating: Component[] = [];

  enable(component: Component): void {
    if (!component._started) this._starting.push(component);
    if (component._hasHook('update')) this._updating.push(component);
    if (component._hasHook('lateUpdate')) this._lateUpdating.push(component);
  }

  disable(component: Component): void {
    drop(this._starting, component);
    drop(this._updating, component);
    drop(this._lateUpdating, component);
  }

  /** `start` of all that are new; those that appear meanwhile start as well. */
  startNew(): void {
    for (let i = 0; i < this._starting.length; i++) {
      const component = this._starting[i];
      if (!component || component._started) continue;
      component._started = true;
      component._call('start');
    }
    this._starting.length = 0;
  }

  update(dt: number): void {
    run(this._updating, dt, 'update');
  }

  lateUpdate(dt: number): void {
    run(this._lateUpdating, dt, 'lateUpdate');
  }

  reset(): void {
    this._starting = [];
    this._updating = [];
    this._lateUpdating = [];
  }
}

/** Leaves a hole that the next round closes, so that a component may go while the list is walked. */
function drop(list: (Component | null)[], component: Component): void {
  const index = list.indexOf(component);
  if (index >= 0) list[index] = null;
}

function run(list: (Component | null)[], dt: number, hook: 'update' | 'lateUpdate'): void {
  const count = list.length;
  let kept = 0;
  for (let i = 0; i < count; i++) {
    const component = list[i];
    if (!component) continue;
    list[kept++] = component;
    if (kept <= i) list[i] = null;
    // A component that starts during this round gets its first update in the next frame.
    if (!component._started || component.node.atRest) continue;
    try {
      component[hook](dt);
    } catch (error) {
      getHost().log('error', `${component.constructor.name}.${hook} failed`, error);
    }
  }
  for (let i = count; i < list.length; i++) list[kept++] = list[i];
  list.length = kept;
}

export const scheduler = new Scheduler();
