import { defineConfig } from 'vitest/config';

/** Tests of the built game in a real browser; `npm test` builds it first. */
export default defineConfig({
  test: {
    include: ['src/**/*.browser.ts'],
    testTimeout: 90_000,
    hookTimeout: 60_000,
    fileParallelism: false,
  },
});
