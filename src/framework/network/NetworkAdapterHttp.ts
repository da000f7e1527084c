/*
 * Turns a task into one HTTP request through the base class and reports the end by its callbacks:
 * the text of a 200 answer goes to the receive callback, another status to the fail callback.
 */
import { getHost } from '@/engine';
import { NetworkAdapterBase } from './NetworkAdapterBase';

export interface HttpTask {
  readonly url: string;
  /** "GET" when empty. */
  readonly requestType?: 'GET' | 'POST' | '';
  readonly postData?: string;
}

/** Fetches any address. */
export class NetworkAdapterHttp extends NetworkAdapterBase<HttpTask, { response: string }> {
  /** In milliseconds. */
  timeout = 5000;

  setTimeout(milliseconds: number): this {
    this.timeout = milliseconds;
    return this;
  }

  override send({ url, requestType, postData }: HttpTask): void {
    // Without an address there is just a warning: neither callback runs.
    if (!url) {
      getHost().log('warn', '警告] NetworkAdapterHttp.send url not found!');
      return;
    }
    const method = requestType || 'GET';
    // A GET has no body; browsers refuse one.
    const body = method === 'GET' ? undefined : (postData ?? '');
    this._send({ url, method, body, timeout: this.timeout }, (answer) => {
      // Exactly 200 counts as success, so a 204 is reported as a failure.
      if (answer.status === 200) this.triggerReceiveCallback({ response: answer.text });
      else this._failWithStatus(answer);
    });
  }
}
