import { AppEvent, app, Component } from '@/engine';

/** What a node-bound timer looks like to its binding. */
interface BoundTimer {
  _begin(): void;
  _rest(): void;
  _wake(): void;
  stop(): void;
}

/** Ties a timer to its node's life and rest, and to the page being seen. */
export class TimerBinding extends Component {
  declare _timer: BoundTimer;

  override get transient(): boolean {
    return true;
  }

  override onLoad(): void {
    app.events.on(AppEvent.hidden, this._refresh, this);
    app.events.on(AppEvent.shown, this._refresh, this);
    this._timer._begin();
    this._refresh();
  }

  override onDestroy(): void {
    app.events.off(AppEvent.hidden, this._refresh, this);
    app.events.off(AppEvent.shown, this._refresh, this);
    this._timer.stop();
  }

  override onRest(): void {
    this._refresh();
  }

  override onWake(): void {
    this._refresh();
  }

  private _refresh(): void {
    if (app.bHidden || this.node.atRest) this._timer._rest();
    else this._timer._wake();
  }
}
