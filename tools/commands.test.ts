import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

const run = (command: string) => {
  const args = command.split(' ');
  const { status, stdout, stderr } = spawnSync('node', args, { cwd: 'tools', encoding: 'utf8' });
  return { status, said: `${stdout}${stderr}`.trim() };
};

test.each([
  ['play.mjs map001 --runs abc', '--runs takes a whole number from 1 on, not "abc".'],
  ['play.mjs map001 --seed x', '--seed takes a whole number, not "x".'],
  ['monkey.mjs --jobs 0', '--jobs takes a whole number from 1 on, not "0".'],
  ['look.mjs map001 --size 1024', '--size takes a size such as 1024x576, not "1024".'],
  ['look.mjs map001 --wait 2,5', '--wait takes a number, not "2,5".'],
  ["look.mjs map001 --context '{x'", `--context takes an object in JSON, not "'{x'".`],
  ['patch.mjs sign key patch --pid 1.5', '--pid takes a whole number from 1 on, not "1.5".'],
])('%s is refused in one line', (command, why) => {
  expect(run(command)).toEqual({ status: 1, said: why });
});

test.each([
  ['play.mjs climbing', 'iwanner'],
  ['play.mjs girl --sloppy', 'Nothing to play'],
])('%s plays nothing, and that is a failure', (command, why) => {
  const { status, said } = run(command);
  expect(said).toContain(why);
  expect(said).toMatch(/^0 passed, 1 failed$/m);
  expect(status).toBe(1);
});
