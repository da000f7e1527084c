import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { getHost } from '@/engine';
import type { Mood } from '../../testing/LocalServer';
import { SdkRun, serve } from '../../testing/SdkRun';
import { sdk } from '../run';
import { _close_console_print_LAN, LAN_KEY, lanConsole } from './lanConsole';

vi.stubGlobal('WebSocket', WebSocket);

const SOON = { interval: 5 };

async function start(mood: Mood, address = 'ws://127.0.0.1') {
  const server = await serve(mood);
  const run = new SdkRun({ SDK_LAN_DEBUG_PORT: server.port, SDK_DEBUG_MODE: 2 }, [
    [LAN_KEY, address],
  ]);
  onTestFinished(_close_console_print_LAN);
  return { server, run };
}

const isShown = () => sdk().moduleCheckerManager.debugInfos.has(LAN_KEY);

test('lines from before the connection arrive first, one at a time, until the server drops', async () => {
  const { server, run } = await start('well');
  const logServer = new WebSocketServer({ server: server.http, path: '/websocket/test' });
  const lines: unknown[] = [];
  logServer.on('connection', (client) =>
    client.on('message', (text) => lines.push(JSON.parse(String(text)))),
  );
  const circle: object[] = [];
  circle.push(circle);
  getHost().log('log', 'first', 1);
  getHost().log('log', circle);
  await expect.poll(isShown, SOON).toBe(true);
  getHost().log('error', new Error('last'));
  run.pass(0.04);
  expect(lanConsole().socketingWS!.socketMsgCache).toHaveLength(2);
  run.pass(1);
  await expect
    .poll(() => lines, SOON)
    .toEqual([
      { type: 1, data: ['first', 1] },
      { type: 3, data: [expect.stringContaining('circular')] },
      { type: 3, data: [expect.stringContaining('last')] },
    ]);

  for (const client of logServer.clients) client.terminate();
  await expect.poll(isShown, SOON).toBe(false);
  expect(lanConsole().socketingWS).toBeNull();
});

test.each<Mood>(['refusing', 'failing', 'babbling'])('a %s server is given up', async (mood) => {
  await start(mood);
  expect(lanConsole().socketingWS).not.toBeNull();
  await expect.poll(() => lanConsole().socketingWS, SOON).toBeNull();
});

test('a server that never opens does not fill the memory', async () => {
  const { run } = await start('silent');
  for (let i = 0; i < 2000; i++) getHost().log('log', i);
  run.pass(10);
  expect(lanConsole().socketingWS!.socketMsgCache).toHaveLength(500);
});

test('no line goes unencrypted to an address in the open', async () => {
  await start('well', 'ws://logs.invalid');
  expect(lanConsole().socketingWS).toBeNull();
});
