import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { isGenuine } from '@/shell/updater/isGenuine';

test('what the maker signs is taken by builds that know his key, and a key is never overwritten', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'patch-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const [key, file] = ['maker.pem', 'patch.bin'].map((name) => join(folder, name));
  const run = (...args: string[]) =>
    spawnSync('node', ['tools/patch.mjs', ...args], { encoding: 'utf8' });

  const publicKey = /VITE_PATCH_KEY=(\S+)/.exec(run('keys', key).stdout)![1];
  if (process.platform !== 'win32') expect(statSync(key).mode & 0o777).toBe(0o600);
  expect(run('keys', key).status).toBe(1);

  const bytes = new Uint8Array([1, 2, 3]);
  writeFileSync(file, bytes);
  const about = ['--channel', 'main', '--pid', '5', '--version', '1.5'];
  const url = 'https://patches.example/5';
  const patch = JSON.parse(run('sign', key, file, ...about, '--url', url).stdout);
  expect(patch).toMatchObject({ pid: 5, version: '1.5', url });
  expect(await isGenuine('main', patch, bytes, publicKey)).toBe(true);
  expect(await isGenuine('main', { ...patch, pid: 6 }, bytes, publicKey)).toBe(false);
  expect(run('sign', key, file, ...about, '--url', 'http://open.example').status).toBe(1);
});
