// npm run monkey [map008 hub dialogs …] -- [--runs 10] [--seed 1] [--jobs 4] [--trace] [--quiet]
// Gives stages, hub and dialogs seeded random input, and tells what breaks. src/play/README.md tells more.
import { readArgs } from './lib/args.mjs';
import { ensurePackages } from './lib/install.mjs';

ensurePackages();
const { OPTIONS, runChecks } = await import('./lib/checks.mjs');

const { values, positionals } = readArgs(OPTIONS);
process.exit((await runChecks(['monkey'], positionals, values)) ? 0 : 1);
