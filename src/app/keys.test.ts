/*
 * Strikes key chords in the puzzle scene, once as a developers' build and once as a player's, and
 * compares what is heard and what opens. `start` loads the program under the chosen flag and
 * returns the hands together with a log of key messages.
 */
import { afterEach, expect, test, vi } from 'vitest';

/** Whether it is a developers' build is settled when the modules load. */
async function start(bDeveloper: boolean) {
  // Cached modules would keep the flag of the run before, so the cache is emptied first and
  // everything is imported after the stub.
  vi.resetModules();
  vi.stubEnv('DEV', bDeveloper);
  const { openForTest } = await import('@/dev/workshop/kit/openForTest');
  const { input, physics } = await import('@/engine');
  const { MsgHandler } = await import('@/framework');
  const { hands, pass } = await openForTest('vGamePuzzleScene');
  const heard: string[] = [];
  const ear = new MsgHandler();
  ear.registerListeners({
    MSG_ON_KEY_DOWN: (key) => heard.push(`+${key}`),
    MSG_ON_KEY_UP: (key) => heard.push(`-${key}`),
  });
  ear.startProcMsg();
  const strike = async (...keys: string[]) => {
    for (const key of keys) hands.press(key);
    // Released in reverse, so the last key goes up while the modifiers are still held:
    // `-alt_shift_1`.
    for (const key of keys.toReversed()) hands.release(key);
    await pass(1.5);
  };
  return { hands, input, physics, heard, strike };
}

afterEach(() => vi.unstubAllEnvs());

test.each([true, false])(
  'everybody has keys, developers have more: %s',
  async (bDeveloper) => {
    const { hands, input, physics, heard, strike } = await start(bDeveloper);
    await strike('shift', 'alt', '1');
    expect(hands.sees('physics')).toBe(false);
    // The window has lost Ctrl before it was let go.
    hands.press('ctrl');
    input.releaseAll();
    await strike('1');
    await strike('ctrl', 'q');
    // After `releaseAll` the 1 is heard bare, not with ctrl.
    expect(heard.join(' ')).toBe('+alt_shift_1 -alt_shift_1 +1 -1 +ctrl_q -ctrl_q');
    expect(hands.sees('vDevTestScene')).toBe(bDeveloper);
    expect(hands.sees('physics')).toBe(bDeveloper);
    await strike('2');
    expect([hands.sees('physics'), physics.debug.shapes]).toEqual([false, false]);
  },
  90_000,
);
