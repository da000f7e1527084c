import { defineConfig } from 'vitest/config';
import { Standstill } from './tools/lib/standstill.ts';
import { chunks } from './tools/vite/chunks.ts';
import { dataFiles } from './tools/vite/dataFiles.ts';
import { figures } from './tools/vite/figures.ts';
import { font } from './tools/vite/font.ts';
import { lateFiles } from './tools/vite/lateFiles.ts';
import { levels } from './tools/vite/levels.ts';
import { pictures } from './tools/vite/pictures.ts';
import { tables } from './tools/vite/tables.ts';

export default defineConfig({
  // A built game runs from any folder of any server.
  base: './',
  plugins: [tables(), pictures(), figures(), levels(), font(), dataFiles(), lateFiles()],
  build: {
    // The portals' players have old phones. What these lack beside syntax, src/plugins/builtIns.ts fills in.
    target: ['chrome70', 'safari13'],
    reportCompressedSize: false,
    chunkSizeWarningLimit: 1000,
    license: { fileName: 'licenses/code.md' },
    rolldownOptions: {
      preserveEntrySignatures: 'allow-extension',
      // The first two scenes come with the game's code on purpose.
      checks: { ineffectiveDynamicImport: false },
      // Ad blockers stop what ends in `_ad.js`; other hashes may.
      // Whole names for what files share: short ones, given in turn, all shift when one more thing is shared.
      output: {
        codeSplitting: { groups: chunks },
        hashCharacters: 'base36',
        minifyInternalExports: false,
      },
    },
  },
  resolve: { tsconfigPaths: true },
  test: {
    include: ['{src,tools}/**/*.test.{ts,tsx}'],
    isolate: true,
    reporters: ['default', new Standstill()],
    // For what waits in vain. Whoever plays for long takes no limit: a busy machine is no fault.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 60_000 } },
  },
});
