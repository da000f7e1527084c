import { getHost, type HttpAnswer, type HttpRequest, type StopFunction } from '@/engine';
import { format } from '../qv/format';
import { Timer } from '../timers/Timer';
import { random } from '../tools/random';

/** The way to a server. This one only pretends: it answers "CMD_1", and "CMD_2" every other time. */
export class NetworkAdapterBase<Request = Record<string, unknown>, Answer = unknown> {
  fOnReceive: ((answer: Answer) => void) | null = null;
  fOnFaild: ((message: string) => void) | null = null;
  private _stop: StopFunction | null = null;

  setReceiveCallback(callback: ((answer: Answer) => void) | null): this {
    this.fOnReceive = callback;
    return this;
  }

  setFaildCallback(callback: ((message: string) => void) | null): this {
    this.fOnFaild = callback;
    return this;
  }

  triggerReceiveCallback(answer: Answer): void {
    this.fOnReceive?.(answer);
  }

  triggerFaildCallback(message: string): void {
    this.fOnFaild?.(message);
  }

  send(request: Request): void {
    const { cmd, info } = request as Record<string, unknown>;
    if (cmd !== 'CMD_1' && cmd !== 'CMD_2') return;
    Timer.callLater(0.1, () => {
      if (cmd === 'CMD_2' && random(100) >= 50) this.triggerFaildCallback('random faild');
      else this.triggerReceiveCallback({ cmd, info: `response.${info}` } as Answer);
    });
  }

  connect(): void {}
  update(): void {}

  /** Nothing more is heard of the request that is on its way. */
  disconnect(): void {
    this._stop?.();
    this._stop = null;
  }

  /** Sends over HTTP. The end of a request touches no later one. */
  protected _send(request: HttpRequest, done: (answer: HttpAnswer) => void): void {
    const stop = getHost().http.send(request, (answer) => {
      if (this._stop === stop) this._stop = null;
      done(answer);
    });
    this._stop = stop;
  }

  protected _failWithStatus({ status }: HttpAnswer): void {
    this.triggerFaildCallback(format('http error: readyState=[%s], status=[%s]', 4, status));
  }
}
