type Exports = Record<string, unknown>;

/** What is in a late file: see `tools/vite/lateFiles.ts`. */
type Content = (need: (file: string) => Exports) => Exports;

/** Milliseconds to wait before each try. */
const PAUSES = [0, 500, 1500, 4000];
/** Requests that a browser has on their way to one server at a time. */
const LINES = 6;

const contents = new Map<string, Content>();
/** Of those that have run. */
const exports = new Map<string, Exports>();
const onTheirWay = new Map<string, Promise<void>>();
const timesAsked = new Map<string, number>();
const timesForgotten = new Map<string, number>();
/** Addresses of which no answer is known. */
const awaited = new Set<string>();
let arrivedAt = 0;

/**
 * Stands in a finished game for each `import()`: gives what a late file exports.
 * @param needed all other late files that it needs
 */
async function bring(file: string, ...needed: string[]): Promise<Exports> {
  const missing = [file, ...needed].filter((file) => !contents.has(file));
  await Promise.all(missing.map(fetchFile));
  return need(file);
}

/** The first file tells by itself what it exports. */
const give = (file: string, found: Exports) => void exports.set(file, found);

/**
 * Lets late files come. False in a second copy of the first file: whoever waits for that may ask twice, and get both.
 */
export function openDoor(): boolean {
  if ('__bring' in window) return false;
  Object.assign(window, { __bring: bring, __give: give });
  // What index.html asked for may still keep its lines.
  const copies = document.querySelectorAll<HTMLScriptElement>('script[src*="?"]');
  for (const { src } of copies) awaited.add(src);
  return true;
}

function need(file: string): Exports {
  let found = exports.get(file);
  if (found) return found;
  try {
    found = contents.get(file)!(need);
  } catch (fault) {
    // Perhaps it was garbled on its way: whoever wants it next has it fetched anew.
    contents.delete(file);
    throw fault;
  }
  exports.set(file, found);
  return found;
}

function fetchFile(file: string): Promise<void> {
  let way = onTheirWay.get(file);
  if (!way) {
    way = insist(file).finally(() => onTheirWay.delete(file));
    onTheirWay.set(file, way);
  }
  return way;
}

async function insist(file: string): Promise<void> {
  let silences = 0;
  for (const pause of PAUSES) {
    await sleep(pause);
    if (!contents.has(file) && (await ask(file))) silences++;
    if (contents.has(file)) return;
    // Whoever has waited through two of them is told.
    if (silences === 2) break;
  }
  // A weak network says so once in a while; a server says it again.
  const bGone = (await isGone(file)) && (await isGone(file));
  throw new DOMException(`${file} did not arrive`, bGone ? 'NotFoundError' : 'NetworkError');
}

/** Ends when the file has arrived or is lost. Gives true when it seems to be forgotten; it may still come. */
async function ask(file: string): Promise<boolean> {
  const times = timesAsked.get(file) ?? 0;
  timesAsked.set(file, times + 1);
  // Under a new name it is another file to the browser, and the same one to the server.
  const address = times ? `./${file}?${times}` : `./${file}`;
  const arrive = ({ default: content }: { default?: Content }) => {
    // An empty answer is a module, too.
    if (!content) return;
    contents.set(file, content);
    arrivedAt = Date.now();
  };
  awaited.add(address);
  const answer = import(/* @vite-ignore */ address)
    .then(arrive, () => {})
    .then(() => awaited.delete(address));
  const bAnswered = await Promise.race([answer, silence(file)]);
  const bForgotten = !bAnswered && !contents.has(file);
  if (bForgotten) timesForgotten.set(file, (timesForgotten.get(file) ?? 0) + 1);
  if (bForgotten && awaited.size >= LINES) {
    // All lines are taken by what nobody answers, and nothing else gets through: this hangs up for all of them.
    awaited.clear();
    window.stop();
  }
  return bForgotten;
}

async function silence(file: string): Promise<void> {
  const since = Date.now();
  // The line may have become slower: after each silence it gets longer.
  const patience = 1 + (timesForgotten.get(file) ?? 0);
  const limit = () => Math.min(60_000, longestSilence() * patience);
  do await sleep(1000);
  while (!contents.has(file) && Date.now() - Math.max(since, arrivedAt) < limit());
}

/**
 * Milliseconds without any arrival after which a file counts as forgotten for the first time. A slow line needs more:
 * the first and largest files travel side by side, half a megabyte together.
 */
function longestSilence(): number {
  const speeds = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
    // What came from the browser's cache tells nothing.
    .filter((file) => file.encodedBodySize > 10_000 && file.transferSize > file.encodedBodySize)
    .map((file) => file.encodedBodySize / (file.responseEnd - file.responseStart));
  if (!speeds.length) return 20_000;
  return Math.min(60_000, Math.max(12_000, 750_000 / Math.max(...speeds)));
}

/** Whether the server answers and has no such file any more, as after an update of the game. */
async function isGone(file: string): Promise<boolean> {
  const abort = new AbortController();
  setTimeout(() => abort.abort(), 3000);
  const options = { cache: 'no-store', signal: abort.signal } as const;
  const answer = await fetch(new URL(file, import.meta.url).href, options).catch(() => null);
  abort.abort();
  const type = answer?.headers.get('Content-Type') ?? '';
  return answer?.status === 404 || (!!answer?.ok && !type.includes('javascript'));
}

const sleep = (milliseconds: number) => new Promise((wake) => setTimeout(wake, milliseconds));
