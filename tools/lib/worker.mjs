// One thread of `checks.mjs`: runs the game's checks on sources that the main thread translates for all.
import { format } from 'node:util';
import { parentPort, workerData } from 'node:worker_threads';
import { ModuleRunner } from 'vite/module-runner';

const { sources } = workerData;
/** Who says nothing for long is taken to hang. */
const giveSignOfLife = () => parentPort.postMessage({ goesOn: true });
const transport = {
  connect: ({ onMessage }) => void sources.on('message', onMessage),
  async send(payload) {
    giveSignOfLife();
    sources.postMessage(payload);
  },
};
const runner = new ModuleRunner({
  transport,
  hmr: false,
  sourcemapInterceptor: 'prepareStackTrace',
});
const checks = await runner.import('/src/dev/checks/index.ts');
const { app, getHost } = await runner.import('/src/engine/index.ts');

// Findings name the first place in the game, which may lie deep below the engine's.
Error.stackTraceLimit = 30;
// The game's own log is where its faults are looked for.
process.on('unhandledRejection', (error) => getHost().log('error', 'nobody caught', error));

// A thread's own output would come after its answer.
console.log = (...parts) => parentPort.postMessage({ said: format(...parts) });

// Nobody draws here, so each second of play tells that the game goes on.
app.renderer = {
  step() {
    if (app.frame % 60 === 0) giveSignOfLife();
  },
};

parentPort.on('message', async ([name, ...args]) => {
  try {
    parentPort.postMessage({ result: await checks[name](...args) });
  } catch (error) {
    parentPort.postMessage({ error: error?.message ?? String(error) });
  }
});
