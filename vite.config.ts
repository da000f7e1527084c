import { defineConfig } from 'vitest/config';

export default defineConfig({
  // A built game runs from any folder of any server.
  base: './',
  resolve: { tsconfigPaths: true },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'build/**/*.test.ts'],
    isolate: true,
  },
});
