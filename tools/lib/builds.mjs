// Builds the game for tests and measurements: as players get it, and with the developers' doors open.
import { spawnSync } from 'node:child_process';
import { root } from './install.mjs';

/** Runs before the browser tests begin. */
export function setup() {
  build('game');
  build('developer');
}

/** @param {'game' | 'developer'} kind */
export function build(kind) {
  const args = [
    'build',
    '--logLevel',
    'warn',
    '--emptyOutDir',
    '--outDir',
    `.cache/builds/${kind}`,
  ];
  // Tests run in an environment that calls itself one; the game is built as ever.
  // Only its errors, which players' builds keep to themselves, are printed.
  const VITE_DEVELOPER = kind === 'developer' ? '1' : '';
  const env = { ...process.env, VITE_DEVELOPER, VITE_SDK_DEBUG_MODE: '1', NODE_ENV: 'production' };
  const options = { cwd: root, env, stdio: 'inherit' };
  const { status } = spawnSync('node', ['node_modules/vite/bin/vite.js', ...args], options);
  if (status !== 0) throw new Error('The game could not be built.');
}
