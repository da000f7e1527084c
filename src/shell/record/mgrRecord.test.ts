import { beforeEach, expect, test, vi } from 'vitest';
import { AppEvent, app, setHost, TestHost } from '@/engine';
import { Manager } from '@/framework';
import { mgrRecord } from './mgrRecord';

const KEY = 'record_game0';

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
});

/** What a new start of the program does. */
function launch(): void {
  setHost(host);
  app.reset();
  Manager._managerInstances.length = 0;
  mgrRecord.init();
  mgrRecord.onLoad();
}

const stored = (key = KEY) => JSON.parse(host.storage.get(key) ?? 'null');
const texts = () => Object.fromEntries(host.storage.texts);

test('many changes in a second are one write, and the next launch finds them', () => {
  launch();
  host.clock.advance(1);
  const write = vi.spyOn(host.storage, 'set');
  for (let coins = 1; coins <= 10; coins++) mgrRecord.setData('player', { coins });
  host.clock.advance(1.5);
  expect(write).toHaveBeenCalledOnce();
  launch();
  expect(mgrRecord.getData('player')).toEqual({ coins: 10 });
  expect(mgrRecord.record.__age__).toBe(10);
});

test('leaving the page writes at once', () => {
  launch();
  mgrRecord.setData('player', { coins: 3 });
  app.events.emit(AppEvent.hidden);
  expect(stored().player).toEqual({ coins: 3 });
});

test.each([
  ['torn', '{"__version__":1,"player":{"coi'],
  ['empty', 'null'],
  ['of a newer game', '{"__version__":2,"player":{}}'],
])('a record that is %s gives way to the last good one and is kept for ever', (_what, broken) => {
  launch();
  mgrRecord.setData('player', { coins: 7 });
  host.clock.advance(1);
  launch();
  host.storage.set(KEY, broken);
  launch();
  expect(mgrRecord.getData('player')).toEqual({ coins: 7 });
  host.clock.advance(5);
  app.events.emit(AppEvent.hidden);
  launch();
  expect(mgrRecord.getData('player')).toEqual({ coins: 7 });
  host.storage.set(KEY, '{"also":"broken"');
  launch();
  expect(Object.values(texts())).toEqual(expect.arrayContaining([broken, '{"also":"broken"']));
});

test('without any good record the game begins anew and tells all managers', () => {
  host.storage.set(KEY, 'rubbish');
  const reset = vi.fn();
  const listen = () => app.events.on('MSG_RECORD_RESET', reset);
  setHost(host);
  app.reset();
  mgrRecord.init();
  listen();
  mgrRecord.onLoad();
  expect(reset).toHaveBeenCalledOnce();
  expect(mgrRecord.record).toEqual({ __age__: 0, __version__: 1 });
});

test('a full storage loses nothing once there is room again', () => {
  launch();
  const write = vi.spyOn(host.storage, 'set').mockReturnValue(false);
  mgrRecord.setData('player', { coins: 1 });
  host.clock.advance(3);
  expect(stored()?.player).toBeUndefined();
  write.mockRestore();
  host.clock.advance(1);
  expect(stored().player).toEqual({ coins: 1 });
});

test("the server's record wins by age, or as another player's; a guest is asked first", () => {
  const server = { getServerRecord: vi.fn(), saveServerRecord: vi.fn() };
  launch();
  mgrRecord.setServer(server);
  const receive = (record: object) =>
    app.events.emit('MSG_SDK_RECORD_GET', {
      userData: JSON.stringify({ __version__: 1, ...record }),
    });

  mgrRecord.setData('player', 'guest');
  mgrRecord.setLoginId('anna');
  expect(server.getServerRecord).toHaveBeenCalledOnce();
  mgrRecord.askWhichRecord = (answer) => answer(false);
  receive({ __age__: 90, loginId: 'anna', player: 'old game' });
  expect(mgrRecord.record).toMatchObject({ player: 'guest', loginId: 'anna' });

  receive({ __age__: 1, loginId: 'anna', player: 'older' });
  expect(mgrRecord.getData('player')).toBe('guest');
  receive({ __age__: 2, loginId: 'anna', player: 'newer' });
  expect(mgrRecord.record).toMatchObject({ player: 'newer', loginId: 'anna' });
  receive({ __version__: 3, __age__: 99, player: 'from the future' });
  expect(mgrRecord.getData('player')).toBe('newer');

  host.clock.advance(61);
  expect(JSON.parse(server.saveServerRecord.mock.lastCall![0])).toMatchObject({ player: 'newer' });
});
