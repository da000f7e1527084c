import { defineConfig } from 'vitest/config';
import game from './vite.config';

/** Tests in a real browser, most of them of the built game; `npm test` builds it first. */
export default defineConfig({
  ...game,
  test: {
    include: ['{src,dev}/**/*.browser.ts'],
    testTimeout: 90_000,
    hookTimeout: 60_000,
    fileParallelism: false,
  },
});
