/*
 * Checks the two HTTP adapters and the task queue against a fresh `TestHost` for each test.
 * Answers come from a function set on the host, and time passes when its clock is advanced, so a
 * test can act while a request is still under way.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type HttpAnswer, setHost, TestHost } from '@/engine';
import {
  NetworkAdapterBase,
  NetworkAdapterHttp,
  NetworkAdapterHttpQvServer,
  NetworkManager,
} from '..';

let host: TestHost;
const heard = vi.fn();
const failed = vi.fn();

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  heard.mockClear();
  failed.mockClear();
});

test('an address answers each request on its own, also when a second one follows at once', () => {
  host.http.answer = ({ url }) => ({ status: url === 'b' ? 404 : 200, text: url });
  const adapter = new NetworkAdapterHttp().setTimeout(2000);
  adapter.setReceiveCallback(heard).setFaildCallback(failed);
  // Logs the one complaint expected below and sends nothing, hence two requests for three calls.
  adapter.send({ url: '' });
  adapter.send({ url: 'a' });
  // Goes out while "a" is still on its way; both must be answered.
  adapter.send({ url: 'b' });
  host.clock.advance(1);
  expect(heard.mock.calls).toEqual([[{ response: 'a' }]]);
  expect(failed.mock.calls).toEqual([['http error: readyState=[4], status=[404]']]);
  expect(host.http.requests).toMatchObject([{ timeout: 2000 }, { timeout: 2000 }]);
  expect(host.complaints).toHaveLength(1);
  // Disconnected before the clock moves, so "c" is never heard and the count stays at one.
  adapter.send({ url: 'c' });
  adapter.disconnect();
  host.clock.advance(1);
  expect(heard).toHaveBeenCalledOnce();
});

test('the game server gets a form, and its key is never logged', () => {
  const logged = vi.spyOn(host, 'log');
  // One for each way an answer can go: "{}" is passed on parsed, "0" parses to something falsy and
  // so comes as text, "busy" is no JSON, the timeout has a reason, and the 500 has just its
  // status.
  const answers: HttpAnswer[] = [
    { status: 200, text: '{}' },
    { status: 200, text: '0' },
    { status: 200, text: 'busy' },
    { status: 0, text: '', reason: 'timeout' },
    { status: 500, text: '' },
  ];
  host.http.answer = () => answers.shift()!;
  const server = new NetworkAdapterHttpQvServer()
    .setHost('http://x')
    .setUrlFormat('%s/game/')
    .setQvServerArg('se&cret', 'web', 53, 'c')
    .setReceiveCallback(heard)
    .setFaildCallback(failed);
  // The copy is needed because each request shifts an answer off the list; looping over the list
  // itself would end after three rounds instead of five.
  for (const _ of [...answers]) {
    server.send({ cmd: 'login', name: '蛋&' });
    host.clock.advance(1);
  }
  expect(host.http.requests[0]).toMatchObject({ url: 'http://x/game/', method: 'POST' });
  // Parsing the form back shows that the "&" in the key and in the name were escaped and split no
  // field.
  const form = new URLSearchParams(host.http.requests[0]!.body);
  expect(form.get('signkey')).toBe('se&cret');
  expect(JSON.parse(form.get('data')!)).toEqual({ cmd: 'login', name: '蛋&' });
  expect(heard.mock.calls).toEqual([[{}], [{ str: '0' }], [{ str: 'busy' }]]);
  expect(failed.mock.calls).toEqual([
    ['NetworkAdapterHttpQvServer.onError'],
    ['http error: readyState=[4], status=[500]'],
  ]);
  // Looks for the part behind the "&", which stays the same whether the key is escaped or not.
  expect(JSON.stringify(logged.mock.calls)).not.toContain('cret');
});

test('tasks run in turn; a failed one waits for its retry and holds up no other', () => {
  const told: string[] = [];
  let broken = true;
  class Server extends NetworkAdapterBase {
    override send({ cmd }: Record<string, unknown>) {
      host.clock.after(0.1, () => {
        if (cmd === 'b' && broken) this.triggerFaildCallback('no');
        else this.triggerReceiveCallback(cmd);
      });
    }
  }
  const manager = new NetworkManager(new Server());
  const add = (cmd: string) =>
    manager.addTask(
      { cmd },
      (task) => told.push(`${task.getResponseData()} of ${manager.getTasks().length}`),
      (task) => told.push(`${cmd}: ${task.getFaildMsg()}`),
      () => told.push(`${cmd}?`),
    );
  const [, b] = [add('a'), add('b'), add('c')];
  host.clock.advance(1);
  // A task leaves the list after its receive callback, so "a" still counts itself among 3. The
  // failed "b" stays, so "c" counts 2.
  expect(told).toEqual(['a?', 'a of 3', 'b?', 'b: no', 'c?', 'c of 2']);
  broken = false;
  manager.retryTask(b);
  // Does nothing, since "b" is already running again; it is sent once.
  manager.retryTask(b);
  host.clock.advance(1);
  expect(told.slice(6)).toEqual(['b?', 'b of 1']);
  const dropped = add('d');
  // "d" has been sent, and this server's timer still brings its answer. The manager drops it
  // because the task is no longer the running one.
  manager.stopAllTasks();
  manager.retryTask(dropped);
  host.clock.advance(1);
  expect(told.slice(8)).toEqual(['d?']);
});
