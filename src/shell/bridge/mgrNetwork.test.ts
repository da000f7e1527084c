import { expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app } from '@/engine';
import { mgrNetwork } from './mgrNetwork';

vi.hoisted(() => vi.stubEnv('VITE_SERVER_HOST', 'https://server.test'));

test('a build with a server sends to it, less and less often until it answers', async () => {
  const host = await startHeadless();
  const heard = vi.fn();
  app.events.on('MSG_NETWORK_RESPONSE', heard);
  mgrNetwork.send('hello');
  await play(host, 3);
  expect(host.http.requests[0].url).toContain('https://server.test/');
  expect(host.http.requests.length).toBeLessThan(7);
  host.http.answer = () => ({ status: 200, text: '{"code":1}' });
  await play(host, 3.5);
  expect(heard).toHaveBeenCalledOnce();
});
