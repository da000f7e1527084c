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
const PAUSES = [0, 500, 1500, 4000];
/**
 * Milliseconds in which nothing at all arrives before a file is asked for again. How long the page took tells how slow
 * the line is: what follows at once is at least twelve times as large, and travels side by side.
 */
const { requestStart, responseEnd } = performance.timing;
const PATIENCE = { atFirst: Math.max(12_000, 25 * (responseEnd - requestStart)), atMost: 60_000 };
/** Requests that a browser has on their way to one server at a time. */
const LINES = 6;

const arrived = new Map<string, LateFile>();
const onTheirWay = new Map<string, Promise<void>>();
const timesAsked = new Map<string, number>();
let unanswered = 0;
let lastArrival = 0;

/** Stands in a finished game for each `import()`. */
async function bring(name: string): Promise<Exports> {
  const missing = [...withNeeded(name)].filter((it) => !arrived.has(it));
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
  __exports[name] ??= arrived.get(name)!(need);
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
  let silences = 0;
  for (const pause of PAUSES) {
    await sleep(pause);
    // What nobody answered may have come meanwhile.
    if (!arrived.has(name) && !(await ask(name))) silences++;
    if (arrived.has(name)) return;
    // The player has waited long enough to be told.
    if (silences === 2) break;
  }
  const reason = (await isGone(name)) ? 'NotFoundError' : 'NetworkError';
  throw new DOMException(`${name} did not arrive`, reason);
}

/** Ends when the file has arrived or is lost. False when nobody answers; it may still come. */
async function ask(name: string): Promise<boolean> {
  const times = timesAsked.get(name) ?? 0;
  timesAsked.set(name, times + 1);
  unanswered++;
  // Old browsers never ask again by the same address.
  const answer = import(/* @vite-ignore */ addressOf(name) + (times ? `?${times}` : ''))
    .then(({ default: file }) => {
      // An empty answer is a module, too.
      if (!file) return;
      arrived.set(name, file);
      lastArrival = performance.now();
    })
    .catch(() => {})
    .then(() => unanswered--);
  const limit = Math.min(PATIENCE.atMost, PATIENCE.atFirst * (times + 1));
  const bSilent = await Promise.race([answer.then(() => false), silence(limit)]);
  // When nobody answers on any line, nothing else gets through: this hangs up.
  if (bSilent && unanswered >= LINES) window.stop();
  return !bSilent;
}

async function silence(limit: number): Promise<true> {
  const since = performance.now();
  do await sleep(1000);
  while (performance.now() - Math.max(since, lastArrival) < limit);
  return true;
}

/** Whether the server answers without the file, as after an update: object stores refuse (403) what they don't have. */
async function isGone(name: string): Promise<boolean> {
  const abort = new AbortController();
  setTimeout(() => abort.abort(), 3000);
  const options = { cache: 'no-store', signal: abort.signal } as const;
  const answer = await fetch(addressOf(name), options).catch(() => null);
  abort.abort();
  if (!answer) return false;
  const bPage = answer.ok && !answer.headers.get('Content-Type')?.includes('javascript');
  return bPage || [403, 404, 410].includes(answer.status);
}

/** Beside the page. Some hosts show that at its folder's address without the last slash. */
function addressOf(name: string): string {
  const [page] = document.baseURI.split(/[?#]/);
  const folder = page.replace(/\/(index|[^/]*\.[^/]*)?$/, '');
  return `${folder}/assets/${name}-${__files[name][0]}.js`;
}

const sleep = (milliseconds: number) => new Promise((wake) => setTimeout(wake, milliseconds));

Object.assign(window, { __bring: bring });
