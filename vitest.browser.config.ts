import { defineConfig } from 'vitest/config';
import { Standstill } from './tools/lib/standstill.ts';
import game from './vite.config.ts';

/** Tests in a real browser, most of them of the built game. */
export default defineConfig({
  ...game,
  test: {
    include: ['src/**/*.browser.ts'],
    globalSetup: 'tools/lib/builds.mjs',
    fileParallelism: false,
    reporters: ['default', new Standstill()],
    // Each step has its own patience, see `launchBrowser`.
    testTimeout: 0,
    hookTimeout: 0,
    expect: { poll: { timeout: 180_000 } },
  },
});
