/*
 * How a finished game's files come. The page holds the first one; all others are late files, which the build has made
 * into functions: see `tools/vite/lateFiles.ts`.
 */

type Exports = Record<string, unknown>;
type LateFile = (need: (name: string) => Exports) => Exports;

/** Of each late file: the hash at the end of its name, and which others it needs. The build writes it into the page. */
declare const __files: Record<string, [hash: string, ...needed: string[]]>;
/** What the files that have run export; at first only what the page holds. */
declare const __exports: Record<string, Exports>;

/** Milliseconds to wait before each try. */
const PAUSES = [0, 1000, 3000, 5000];
/** Milliseconds in which nothing at all arrives, of any file, before one is asked for again. */
const PATIENCE = 15_000;
/** How servers answer without a file: some with a page in its place (200), object stores by refusing it (403). */
const GONE = [200, 403, 404, 410];

/** Each late file puts itself here. */
const arrived: Record<string, LateFile> = {};
const onTheirWay = new Map<string, Promise<void>>();
let lastArrival = 0;

/** Stands in a finished game for each `import()`. */
async function bring(name: string): Promise<Exports> {
  const missing = [...withNeeded(name)].filter((it) => !arrived[it]);
  await Promise.all(missing.map(fetchFile));
  return need(name);
}

function withNeeded(name: string, found = new Set<string>()): Set<string> {
  if (found.has(name) || !(name in __files)) return found;
  found.add(name);
  for (const needed of __files[name].slice(1)) withNeeded(needed, found);
  return found;
}

function need(name: string): Exports {
  __exports[name] ??= arrived[name](need);
  return __exports[name];
}

function fetchFile(name: string): Promise<void> {
  let way = onTheirWay.get(name);
  if (!way) {
    way = insist(name).finally(() => onTheirWay.delete(name));
    onTheirWay.set(name, way);
  }
  return way;
}

async function insist(name: string): Promise<void> {
  let status = 0;
  for (const pause of PAUSES) {
    await new Promise((wake) => setTimeout(wake, pause));
    // A cache may keep a bad answer.
    const answer = await ask(addressOf(name) + (pause ? `?${Date.now()}` : ''));
    status = answer.status;
    if (status === 200) run(answer.responseText);
    if (arrived[name]) return;
  }
  const reason = GONE.includes(status) ? 'NotFoundError' : 'NetworkError';
  throw new DOMException(`${name} did not arrive`, reason);
}

/** The status is 0 when there was no answer, or not all of it. */
function ask(address: string): Promise<XMLHttpRequest> {
  return new Promise((answer) => {
    const request = new XMLHttpRequest();
    const since = performance.now();
    const watch = setInterval(() => {
      if (performance.now() - Math.max(since, lastArrival) > PATIENCE) request.abort();
    }, 1000);
    request.onprogress = () => {
      lastArrival = performance.now();
    };
    request.onloadend = () => {
      clearInterval(watch);
      answer(request);
    };
    request.open('GET', address);
    // Some hosts say that all their texts are in an older encoding.
    request.overrideMimeType('text/javascript; charset=utf-8');
    request.send();
  });
}

/** As a script of the page: strict portals forbid `eval`. */
function run(code: string): void {
  const script = document.createElement('script');
  script.text = `"use strict";${code}`;
  document.head.append(script);
  script.remove();
}

/** Beside the page. Some hosts show that at its folder's address without the last slash. */
function addressOf(name: string): string {
  const [page] = document.baseURI.split(/[?#]/);
  const folder = page.replace(/\/(index|[^/]*\.[^/]*)?$/, '');
  return `${folder}/assets/${name}-${__files[name][0]}.js`;
}

Object.assign(window, { __bring: bring, __arrived: arrived });
