import { getHost, type HttpAnswer } from '@/engine';
import { format } from '../qv/format';
import { readJson } from '../tools/json';
import { NetworkAdapterBase } from './NetworkAdapterBase';

const FAILED = 'NetworkAdapterHttpQvServer.onError';

/** Speaks to the maker's game server: a form with the signature, the program and the request as JSON. */
export class NetworkAdapterHttpQvServer extends NetworkAdapterBase {
  /** In seconds. */
  timeout = 3;
  host = '';
  /** The address, with "%s" in place of the host. */
  urlFormat = '%s';
  signkey = '';
  platform = '';
  appid: string | number = '';
  channel = '';

  setHost(host: string): this {
    this.host = host;
    return this;
  }

  setUrlFormat(urlFormat: string): this {
    this.urlFormat = urlFormat;
    return this;
  }

  setQvServerArg(signkey: string, platform: string, appid: string | number, channel: string): this {
    Object.assign(this, { signkey, platform, appid, channel });
    return this;
  }

  setTimeout(seconds: number): this {
    this.timeout = seconds;
    return this;
  }

  override send(request: Record<string, unknown>): void {
    const url = format(this.urlFormat, this.host);
    const { signkey, platform, appid, channel } = this;
    const fields = { signkey, platform, appid, channel, data: JSON.stringify(request) };
    const body = Object.entries(fields)
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&');
    // The body holds the signing key and is nobody's business.
    getHost().log('log', 'send', url, request.cmd);
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    const timeout = this.timeout * 1000;
    this._send({ url, method: 'POST', headers, body, timeout }, (answer) => this._hear(answer));
  }

  private _hear(answer: HttpAnswer): void {
    // What is no JSON, or says nothing, comes as it is.
    if (answer.status === 200)
      this.triggerReceiveCallback(readJson(answer.text) || { str: answer.text });
    else if (answer.reason) {
      const event = answer.reason === 'timeout' ? 'onTimeout' : 'onError';
      getHost().log('warn', `NetworkAdapterHttpQvServer.${event}`);
      this.triggerFaildCallback(FAILED);
    } else this._failWithStatus(answer);
  }
}
