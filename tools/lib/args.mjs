// What stands behind a command. `readArgs` takes the options of Node's `parseArgs`; whatever is no plain text or switch
// is of one of the kinds below, and refused where it isn't: `{ runs: count(), size: size('1024x576') }`.
import { readFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { fail } from './install.mjs';

/** @param read gives nothing for a text that it doesn't take */
const kind = (takes, read) => (usual) => ({ type: 'string', default: usual, takes, read });
const numberLike = (pattern) => (text) => (pattern.test(text) ? Number(text) : undefined);

export const count = kind('a whole number from 1 on', numberLike(/^[1-9]\d{0,14}$/));
export const whole = kind('a whole number', numberLike(/^\d{1,15}$/));
export const decimal = kind('a number', numberLike(/^\d*\.?\d+$/));
export const size = kind('a size such as 1024x576', (text) => {
  const [, width, height] = /^([1-9]\d*)x([1-9]\d*)$/.exec(text) ?? [];
  return width && { width: Number(width), height: Number(height) };
});
export const json = kind('an object in JSON', (text) => {
  try {
    const value = JSON.parse(text);
    return value?.constructor === Object ? value : undefined;
  } catch {
    return undefined;
  }
});

/** Who asks for help, or for an option that there isn't, sees what the head of the command's file tells. */
export function readArgs(options) {
  const { values, positionals } = parse({ ...options, help: { type: 'boolean', short: 'h' } });
  if (values.help) {
    console.log(headOf(process.argv[1]));
    process.exit();
  }
  for (const [name, { takes, read }] of Object.entries(options)) {
    const text = values[name];
    if (!read || text === undefined) continue;
    values[name] = read(text);
    if (values[name] === undefined) fail(`--${name} takes ${takes}, not "${text}".`);
  }
  return { values, positionals };
}

function parse(options) {
  try {
    return parseArgs({ allowPositionals: true, options });
  } catch ({ message }) {
    return fail(`${message}\n\n${headOf(process.argv[1])}`);
  }
}

const headOf = (file) =>
  readFileSync(file, 'utf8')
    .match(/^(\/\/.*\n)+/)[0]
    .replaceAll(/^\/\/ ?/gm, '');
