// Runs checks of `src/dev/checks` on several cores and prints what they find.
import { availableParallelism } from 'node:os';
import { MessageChannel, Worker } from 'node:worker_threads';
import { createServer } from 'vite';
import { count, decimal, whole } from './args.mjs';
import { root } from './install.mjs';

/** Milliseconds without a sign of life after which a task is taken to hang. It may take as long as it needs. */
const PATIENCE = 180_000;
/** With named levels, one more thread is worth its start from this many tasks on. */
const MANY_TASKS = 12;

/** The options that all commands on checks have. */
export const OPTIONS = {
  jobs: count(),
  seed: whole('1'),
  runs: count(),
  after: decimal('0'),
  short: { type: 'boolean', default: false },
  bare: { type: 'boolean', default: false },
  trace: { type: 'boolean', default: false },
  quiet: { type: 'boolean', default: false },
};

/** Gives whether all has passed. */
export async function runChecks(
  checks,
  names,
  { jobs, seed, runs, after, short, bare, trace, quiet },
) {
  const started = Date.now();
  const server = await createServer({
    root,
    logLevel: 'error',
    appType: 'custom',
    optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, hmr: false, ws: false, watch: null },
  });
  const options = { seed, runs, after, isShort: short, isBare: bare, trace };
  const first = hire(server);
  const tally = { passed: 0, failed: 0, seconds: 0 };
  const report = (place, { passed, text, seconds = 0 }) => {
    tally[passed ? 'passed' : 'failed']++;
    tally.seconds += seconds;
    if (passed && quiet) return;
    const lines = text.trim().replaceAll('\n', '\n       ');
    console.log(`${passed ? 'ok  ' : 'FAIL'} ${place.padEnd(8)} ${lines}`);
  };

  const { result: tasks = [], error } = await first.ask('plan', checks, names);
  if (error) report('', { passed: false, text: error });
  else if (!tasks.length) {
    const text = `Nothing to play: none of these stages is for ${checks.join(', ')}.`;
    report('', { passed: false, text });
  }
  const usual = names.length ? (tasks.length < MANY_TASKS ? 1 : 2) : availableParallelism();
  const count = trace ? 1 : Math.min(jobs ?? usual, tasks.length);
  const workers = [first, ...Array.from({ length: count - 1 }, () => hire(server))];
  const queue = tasks.values();
  const keepBusy = async (worker) => {
    for (const task of queue) {
      const { result, error } = await worker.ask('work', task, options);
      const verdicts = result ?? [{ passed: false, text: `${task.check}: ${error}` }];
      for (const verdict of verdicts) report(task.place, verdict);
    }
    await worker.dismiss();
  };
  await Promise.all(workers.map(keepBusy));
  await server.close();

  const took = (Date.now() - started) / 1000;
  const speed = Math.floor(tally.seconds / took);
  console.log(
    `${tally.seconds.toFixed(0)} s of play in ${took.toFixed(1)} s, ${speed} times faster than life`,
  );
  console.log(`${tally.passed} passed, ${tally.failed} failed`);
  return tally.failed === 0;
}

/** A thread that does one thing at a time. One that hangs or dies is replaced at the next question. */
function hire(server) {
  let thread = null;
  const dismiss = () => {
    const old = thread;
    thread = null;
    return old?.terminate();
  };
  const ask = (...question) =>
    new Promise((resolve) => {
      const asked = (thread ??= startThread(server));
      const answer = (reply) => {
        limit.refresh();
        if ('said' in reply) return console.log(reply.said);
        if (reply.goesOn) return;
        clearTimeout(limit);
        asked.off('message', answer).off('error', giveUp);
        resolve(reply);
      };
      const giveUp = (error) => {
        dismiss();
        answer({ error: String(error) });
      };
      const limit = setTimeout(giveUp, PATIENCE, 'It hangs.');
      asked.on('message', answer).on('error', giveUp).postMessage(question);
    });
  return { ask, dismiss };
}

function startThread(server) {
  const { port1, port2 } = new MessageChannel();
  port1.on('message', async (payload) => {
    const { name, id } = payload.data;
    const data = await server.environments.ssr.hot.handleInvoke(payload);
    const reply = { name, id: id.replace('send', 'response'), data };
    port1.postMessage({ type: 'custom', event: 'vite:invoke', data: reply });
  });
  const resourceLimits = { maxOldGenerationSizeMb: 1500 };
  const options = { workerData: { sources: port2 }, transferList: [port2], resourceLimits };
  return new Worker(new URL('worker.mjs', import.meta.url), options);
}
