import { readFileSync } from 'node:fs';
import { parseArgs } from 'node:util';

/** Reads what stands behind a command. Who asks for help, or slips, sees what the head of its file tells. */
export function readArgs(options) {
  const help = { type: 'boolean', short: 'h' };
  try {
    const { values, positionals } = parseArgs({
      allowPositionals: true,
      options: { ...options, help },
    });
    if (!values.help) return { values, positionals };
  } catch ({ message }) {
    console.error(`${message}\n\n${headOf(process.argv[1])}`);
    process.exit(1);
  }
  console.log(headOf(process.argv[1]));
  process.exit();
}

const headOf = (file) =>
  readFileSync(file, 'utf8')
    .match(/^(\/\/.*\n)+/)[0]
    .replaceAll(/^\/\/ ?/gm, '');
