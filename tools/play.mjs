// npm run play [map008 girl:3 puzzle …] -- [--seed 1] [--jobs 4] [--trace] [--quiet]
// Plays the playthroughs without a screen, through the real inputs. src/dev/play/README.md tells more.
import { parseArgs } from 'node:util';
import { ensurePackages } from './lib/install.mjs';

ensurePackages();
const { COMMON_OPTIONS, runChecks } = await import('./lib/checks.mjs');

const { values, positionals } = parseArgs({ allowPositionals: true, options: COMMON_OPTIONS });
process.exit((await runChecks({ playthroughs: undefined }, positionals, values)) ? 0 : 1);
