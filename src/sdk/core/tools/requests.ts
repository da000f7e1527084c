import { getHost, type HttpRequest } from '@/engine';
import { Tools } from '@/framework';
import { QVConfig } from '../config/QVConfig';
import { attempt, QVLog } from '../services/QVLog';
import { isSafeAddress, originOf } from './addresses';
import { type Fields, textOf } from './values';

/** Ends in exactly one of `success` and `fail`; without an address in `fail`, at once. */
export interface Request<Answer = string> {
  url: string;
  /** `i_net_timeout` unless given. It runs from when the player has agreed to requests. */
  timeoutMillisecond?: number;
  /** Goes on when the page is closed. */
  keepalive?: boolean;
  success(answer: Answer): void;
  fail(reason: string): void;
}

const FORM = 'application/x-www-form-urlencoded;charset=utf-8';
const PLAIN_TEXT = 'text/plain;charset=utf-8';

/** Milliseconds, where the configuration names none. */
const USUAL_TIMEOUT = 5000;

/** Half a character, as a text that was cut may end in: it has no encoding. */
const mended = (text: string) => new TextDecoder().decode(new TextEncoder().encode(text));

export const encodeQuery = (params: Fields): string =>
  Object.entries(params)
    .map((pair) => pair.map((part) => encodeURIComponent(mended(textOf(part)))).join('='))
    .join('&');

const withQuery = (url: string, params: Fields) =>
  url && `${url}${url.includes('?') ? '&' : '?'}${encodeQuery(params)}`;

const timeoutOf = (request: Request<never>) =>
  request.timeoutMillisecond ?? (QVConfig.getNumber('i_net_timeout') || USUAL_TIMEOUT);

function send(operation: string, request: Request, how: Omit<HttpRequest, 'url'> = {}): void {
  const { url, keepalive, success, fail } = request;
  if (!url) {
    fail('no address');
    return;
  }
  getHost().http.send({ ...how, url, keepalive, timeout: timeoutOf(request) }, (answer) => {
    const { status, reason } = answer;
    attempt(`QVTools.${operation} callback has exception!`, () => {
      if (status === 200) return success(answer.text);
      QVLog.console.warn(`QVTools.${operation} on error:`, reason ?? status);
      if (status) fail(String(status));
      else fail(reason === 'timeout' ? reason : `on error :${reason}`);
    });
  });
}

export function httpGet(request: Request): void {
  send('httpGet', request);
}

export function httpGetJson(request: Request & { params: Fields }): void {
  const url = request.url.trim();
  // Without the query: it names the player.
  QVLog.debug('QVTools.httpGetJson', url);
  httpGet({ ...request, url: withQuery(url, request.params) });
}

export function httpPost(request: Request & { postData: string; contentType?: string }): void {
  const headers = { 'Content-Type': request.contentType ?? FORM };
  send('httpPost', request, { method: 'POST', headers, body: request.postData });
}

/** HTTPS does the encrypting: a key that is built into the page would protect nothing. */
export function httpPostEncryption(request: Request & { postString: string }): void {
  httpPost({ ...request, postData: request.postString, contentType: PLAIN_TEXT });
}

/** Whoever answers runs his code in the page, so only origins that the build names are asked. */
export function httpJsonp(request: Request<unknown> & { data?: Fields }): void {
  const { url, data, success, fail } = request;
  if (!url) throw new Error('参数不合法');
  const trusted = QVConfig.getText('s_sdk_jsonp_origins').split(';');
  if (!isSafeAddress(url) || !trusted.includes(originOf(url))) {
    fail('origin not allowed');
    return;
  }
  const callbackName = `jsonp_${Tools.random(1000000)}`;
  const script = withQuery(url, { ...data, callback: callbackName });
  getHost().jsonp({ url: script, callbackName, timeout: timeoutOf(request) }, (answer) =>
    answer ? success(answer.value) : fail('timeout'),
  );
}

/** A script that does not come calls nothing. */
export function loadJs(url: string, onLoad?: () => void, crossOrigin = false, integrity = '') {
  if (!isSafeAddress(url)) {
    QVLog.console.warn('QVTools.loadJs takes scripts over https only:', url);
    return;
  }
  getHost().loadScript({ url, bAnonymous: crossOrigin, integrity }, (bLoaded) => {
    if (bLoaded) onLoad?.();
  });
}
