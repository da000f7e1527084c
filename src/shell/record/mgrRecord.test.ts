import { beforeEach, expect, test, vi } from 'vitest';
import { AppEvent, app, setHost, TestHost } from '@/engine';
import { type DialogBase, Manager } from '@/framework';
import { above, provideAbove } from '../above';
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

/** Logs a player in on a machine where somebody has played or not, and answers for the server. */
function logIn(passed: number) {
  const server = { getServerRecord: vi.fn(), saveServerRecord: vi.fn() };
  const questions: { isValid: boolean }[] = [];
  const alertPrompt2 = vi.fn((..._question: unknown[]) => {
    questions.push({ isValid: true });
    return questions.at(-1) as DialogBase;
  });
  launch();
  provideAbove({
    stageKinds: { 0: { unlockAllStage() {}, getPassCount: () => [passed, 9] } },
    tip: { ...above.tip, alertPrompt2 },
  });
  mgrRecord.setServer(server);
  mgrRecord.setData('player', 'guest');
  mgrRecord.setLoginId('anna');
  expect(server.getServerRecord).toHaveBeenCalledOnce();
  return {
    server,
    /** The dialogs that have asked him something. */
    questions,
    receive: (record: object) =>
      app.events.emit('MSG_SDK_RECORD_GET', {
        userData: JSON.stringify({ __version__: 1, ...record }),
      }),
    /** Whose progress the server was given last. */
    sent: () => JSON.parse(server.saveServerRecord.mock.lastCall?.[0] ?? '{}').player,
    /** What the two buttons of the question do. */
    answers: () => alertPrompt2.mock.lastCall?.slice(4) as [here: () => void, server: () => void],
  };
}

const SERVED = { __age__: 90, loginId: 'anna', player: 'served' };

test("the server's record wins as another player's, and later by age", () => {
  const { receive, sent, answers } = logIn(0);
  receive(SERVED);
  expect(answers()).toBeUndefined();
  expect(mgrRecord.getData('player')).toBe('served');
  receive({ __age__: 89, loginId: 'anna', player: 'older' });
  expect(mgrRecord.getData('player')).toBe('served');
  receive({ __age__: 91, loginId: 'anna', player: 'newer' });
  expect(mgrRecord.record).toMatchObject({ player: 'newer', loginId: 'anna' });
  host.clock.advance(61);
  expect(sent()).toBe('newer');
});

test('a guest who has played is asked which record to keep, in every scene until he answers; both are safe', () => {
  for (const [button, kept] of [
    [0, 'guest'],
    [1, 'served'],
  ] as const) {
    const { receive, sent, answers, questions } = logIn(3);
    receive(SERVED);
    const enterScene = () => app.events.emit('MSG_WARP_SCENE_COMPLETED', {});
    enterScene();
    expect(questions).toHaveLength(1);
    questions[0].isValid = false;
    enterScene();
    expect(questions).toHaveLength(2);
    host.clock.advance(61);
    mgrRecord.forceRecord();
    expect([mgrRecord.getData('player'), sent()]).toEqual(['guest', undefined]);
    answers()[button]();
    questions[1].isValid = false;
    enterScene();
    expect(questions).toHaveLength(2);
    expect(mgrRecord.record).toMatchObject({ player: kept, loginId: 'anna' });
    host.clock.advance(61);
    expect(sent()).toBe(kept);
    host = new TestHost();
  }
});

test('as long as the server keeps silent it is asked again, and nothing on it is written over', () => {
  const { receive, sent, server } = logIn(0);
  mgrRecord.forceRecord();
  host.clock.advance(61);
  expect([sent(), server.getServerRecord.mock.calls.length]).toEqual([undefined, 2]);
  receive(SERVED);
  expect(mgrRecord.getData('player')).toBe('served');
});

test('what a newer game has left on the server is not written over', () => {
  const { receive, sent } = logIn(3);
  receive({ ...SERVED, __version__: 2 });
  mgrRecord.forceRecord();
  host.clock.advance(61);
  expect([mgrRecord.getData('player'), sent()]).toEqual(['guest', undefined]);
});
