import { defineConfig } from 'vitest/config';
import game from './vite.config.ts';

/** Tests in a real browser, most of them of the built game. */
export default defineConfig({
  ...game,
  test: {
    include: ['src/**/*.browser.ts'],
    globalSetup: 'tools/lib/builds.mjs',
    testTimeout: 90_000,
    hookTimeout: 60_000,
    fileParallelism: false,
  },
});
