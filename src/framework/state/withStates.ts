import type { ViewBase } from '../views/ViewBase';
import { FSMObject, type StateKey } from './FSMObject';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks this of every class that is built upon
type ViewConstructor = new (...args: any[]) => ViewBase;

/** A view class with a state machine that runs with its frames. States are named after the view's operations. */
export function withStates<Base extends ViewConstructor>(base: Base) {
  return class extends base {
    _fsmObject = new FSMObject();

    override update(dt: number): void {
      super.update(dt);
      this._fsmObject.update(dt);
    }

    override onDestroy(): void {
      super.onDestroy();
      this._fsmObject.destroy();
    }

    getState(): StateKey {
      return this._fsmObject.getState();
    }

    setNextState(state: StateKey): void {
      this._fsmObject.setNextState(state);
    }

    removeState(state: StateKey): void {
      this._fsmObject.removeState(state);
    }

    /** Names that are no operations of the view count as none. */
    registerState(
      state: StateKey,
      enterName?: string | null,
      executeName?: string | null,
      leaveName?: string | null,
    ): void {
      const [enter, execute, leave] = [enterName, executeName, leaveName].map((name) => {
        const operation = name ? Reflect.get(this, name) : null;
        return typeof operation === 'function' ? operation.bind(this) : null;
      });
      this._fsmObject.registerState(state, enter, execute, leave);
    }
  };
}
