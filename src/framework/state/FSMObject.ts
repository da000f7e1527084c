export type StateKey = number | string;

interface State {
  enter?: (() => void) | null;
  execute?: ((dt: number) => void) | null;
  leave?: (() => void) | null;
}

const NO_STATE = -1;

/** A state machine whose changes take effect at the next update. */
export class FSMObject {
  curState: StateKey = NO_STATE;
  nextState: StateKey = NO_STATE;
  readonly stateMap = new Map<StateKey, State>();

  registerState(
    state: StateKey,
    enter?: State['enter'],
    execute?: State['execute'],
    leave?: State['leave'],
  ): void {
    if (enter || execute || leave) this.stateMap.set(state, { enter, execute, leave });
  }

  removeState(state: StateKey): void {
    this.stateMap.delete(state);
  }

  setNextState(state: StateKey): void {
    this.nextState = state;
  }

  getState(): StateKey {
    return this.curState;
  }

  getNextState(): StateKey {
    return this.nextState;
  }

  /** @param dt seconds */
  update(dt: number): void {
    const old = this.stateMap.get(this.curState);
    const next = this.stateMap.get(this.nextState);
    if (this.nextState !== this.curState) {
      this.curState = this.nextState;
      old?.leave?.();
      next?.enter?.();
    }
    next?.execute?.(dt);
  }

  destroy(): void {
    this.stateMap.clear();
    this.curState = NO_STATE;
    this.nextState = NO_STATE;
  }
}
