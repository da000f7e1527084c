/*
 * Plays the yard without a browser, moving the clock by hand.
 */
import { expect, test } from 'vitest';
import { app, setHost, TestHost } from '@/engine';
import { playYard } from './yard.play';

test('a hero pushes, jumps, rides and opens doors, and the camera goes along', async () => {
  const host = new TestHost();
  setHost(host);
  app.reset();
  const end = await playYard(async () => app.tick(1 / 60));
  // The door at 1300 lies beyond Follower's limit of 1000.
  expect(end.camera).toBe(1000);
  expect(host.complaints).toEqual([]);
});
