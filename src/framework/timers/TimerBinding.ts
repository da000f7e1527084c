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
  private _bPageHidden = false;

  override get transient(): boolean {
    return true;
  }

  override onLoad(): void {
    app.events.on(AppEvent.hidden, this._onPageHidden, this);
    app.events.on(AppEvent.shown, this._onPageShown, this);
    this._timer._begin();
    if (app.bHidden) this._timer._rest();
  }

  override onDestroy(): void {
    app.events.off(AppEvent.hidden, this._onPageHidden, this);
    app.events.off(AppEvent.shown, this._onPageShown, this);
    this._timer.stop();
  }

  override onRest(): void {
    this._refresh();
  }

  override onWake(): void {
    this._refresh();
  }

  private _onPageHidden(): void {
    this._bPageHidden = true;
    this._refresh();
  }

  private _onPageShown(): void {
    this._bPageHidden = false;
    this._refresh();
  }

  private _refresh(): void {
    if (this._bPageHidden || this.node.atRest) this._timer._rest();
    else this._timer._wake();
  }
}
