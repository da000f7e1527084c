import { AppEvent, app, Component } from '@/engine';

/** What a node-bound timer looks like to its binding. */
interface BoundTimer {
  _begin(): void;
  _rest(): void;
  _wake(): void;
  stop(): void;
}

/** Ties a timer to its node's life and to the page being seen. */
export class TimerBinding extends Component {
  declare _timer: BoundTimer;

  override get transient(): boolean {
    return true;
  }

  override onLoad(): void {
    app.events.on(AppEvent.hidden, this._timer._rest, this._timer);
    app.events.on(AppEvent.shown, this._timer._wake, this._timer);
    this._timer._begin();
  }

  override onDestroy(): void {
    app.events.off(AppEvent.hidden, this._timer._rest, this._timer);
    app.events.off(AppEvent.shown, this._timer._wake, this._timer);
    this._timer.stop();
  }
}
