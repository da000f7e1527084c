// npm run play [map008 girl:3 puzzle …] -- [--sloppy] [--mash] [--thumbs] [--pause] [--tour] [--all] [--short]
//                                          [--stuck] [--silence] [--runs 20] [--seed 1] [--jobs 4] [--trace] [--quiet] [--bare]
// Plays the playthroughs without a screen, through the real inputs. src/play/README.md tells more.
import { readArgs } from './lib/args.mjs';
import { ensurePackages } from './lib/install.mjs';

/** Checks that an option of their name asks for. */
const CHECKS = ['sloppy', 'mash', 'thumbs', 'stuck', 'pause', 'tour'];
/** Others, whose findings are a list to look through: not a part of `--all`. */
const SURVEYS = ['silence'];

ensurePackages();
const { OPTIONS, runChecks } = await import('./lib/checks.mjs');

const switches = Object.fromEntries(
  [...CHECKS, ...SURVEYS, 'all'].map((name) => [name, { type: 'boolean' }]),
);
const { values, positionals } = readArgs({ ...OPTIONS, ...switches });
// The longest first.
const asked = values.all
  ? [...new Set(['tour', 'monkey', 'playthroughs', ...CHECKS])]
  : [...CHECKS, ...SURVEYS].filter((name) => values[name]);
const passed = await runChecks(asked.length ? asked : ['playthroughs'], positionals, values);
process.exit(passed ? 0 : 1);
