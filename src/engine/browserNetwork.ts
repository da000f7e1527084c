import type { Http, HttpAnswer, HttpRequest, Network, StopFunction } from './host';

const http: Http = {
  send(request, done): StopFunction {
    const abort = new AbortController();
    let stopped = false;
    let late = false;
    const limit = setTimeout(() => {
      late = true;
      abort.abort();
    }, request.timeout ?? 15_000);
    fetchText(request, abort.signal)
      .catch((): HttpAnswer => ({ status: 0, text: '', reason: late ? 'timeout' : 'network' }))
      .then((answer) => {
        clearTimeout(limit);
        if (!stopped) done(answer);
      });
    return () => {
      stopped = true;
      abort.abort();
    };
  },
};

async function fetchText(request: HttpRequest, signal: AbortSignal): Promise<HttpAnswer> {
  const { url, method = 'GET', headers, body, keepalive } = request;
  const answer = await fetch(url, { method, headers, body, keepalive, signal });
  return { status: answer.status, text: await answer.text() };
}

const socket: Network['socket'] = (url, events) => {
  try {
    const opened = new WebSocket(url);
    opened.onopen = () => events.onOpen();
    opened.onmessage = ({ data }) => events.onMessage(String(data));
    opened.onclose = () => events.onClose();
    opened.onerror = (error) => events.onError(error);
    return opened;
  } catch (error) {
    setTimeout(() => events.onError(error));
    return { send() {}, close() {} };
  }
};

const loadScript: Network['loadScript'] = ({ url, bAnonymous, integrity }, done) => {
  const script = document.createElement('script');
  script.defer = true;
  // A browser can check the hash only of what it may read.
  if (bAnonymous || integrity) script.crossOrigin = 'anonymous';
  if (integrity) script.integrity = integrity;
  script.onload = () => done(true);
  script.onerror = () => done(false);
  script.src = url;
  document.head.append(script);
};

const jsonp: Network['jsonp'] = ({ url, callbackName, timeout }, done) => {
  const script = document.createElement('script');
  const end = (answer: { value: unknown } | null) => {
    clearTimeout(limit);
    script.remove();
    Reflect.deleteProperty(window, callbackName);
    done(answer);
  };
  const limit = setTimeout(() => end(null), timeout);
  Reflect.set(window, callbackName, (value: unknown) => end({ value }));
  script.src = url;
  document.head.append(script);
};

/** The real network. Requests and sockets work without a page, too. */
export const browserNetwork: Network = { http, socket, loadScript, jsonp };
