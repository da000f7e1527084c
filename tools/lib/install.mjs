// Brings in what a fresh clone lacks. Runs before any package is there, so it uses nothing but Node itself.
import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, readFileSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** Runs a command with its output shown; ends the program when it fails. */
export function run(command, args, options = {}) {
  const result = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (result.error) fail(`${command} could not be started: ${result.error.message}`);
  if (result.status !== 0) fail(`${[command, ...args].join(' ')} failed.`);
}

export function fail(message) {
  console.error(`\n${message}`);
  process.exit(1);
}

/** Installs the packages when there are none for this system, or when the lock file is newer than they are. */
export function ensurePackages() {
  // What Vite needs. For an older Node npm would leave packages out that a newer one then lacks.
  if (!process.features.require_module) {
    fail(`This needs Node.js 20.19, 22.12 or newer, not ${process.version}.`);
  }
  if (/[#%?]/.test(root)) fail(`Vite and Vitest take no path with #, % or ? in it: ${root}`);
  // Packages lent by another checkout are its own affair: installing here would empty them there.
  const packages = lstatSync(join(root, 'node_modules'), { throwIfNoEntry: false });
  const lock = statSync(join(root, 'package-lock.json'));
  if (packages?.isSymbolicLink() || installedAt() >= lock.mtimeMs) return;
  console.log('Installing packages …');
  // On Windows npm is a script, which only a shell can start.
  run('npm ci --no-audit --no-fund', [], { shell: true });
  if (!installedAt()) fail('Not all packages have arrived. Try again.');
}

/** In milliseconds, as files tell it; NaN when packages are missing. */
function installedAt() {
  const installed = join(root, 'node_modules/.package-lock.json');
  // What is made for one system alone, as the bundler is, npm leaves out without a word when it can't be fetched.
  const bundler = `node_modules/@rolldown/binding-${process.platform}-${process.arch}`;
  const areHere = existsSync(installed) && readFileSync(installed, 'utf8').includes(bundler);
  return areHere ? statSync(installed).mtimeMs : Number.NaN;
}

/** Path of a Chrome or Chromium; on Debian as root it is installed when missing. */
export function ensureBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (!isDebianRoot()) {
    fail('The browser tests need Chrome or Chromium: install one, or name it in CHROME_PATH.');
  }
  console.log('Installing Chromium …');
  apt('chromium');
  return findBrowser() ?? fail('Chromium was installed but cannot be found.');
}

/** Chinese texts in pictures need a font while the game's own one loads. */
export function ensureFont() {
  const fonts = spawnSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' });
  if (fonts.stdout?.trim() || !isDebianRoot()) return;
  console.log('Installing a Chinese font …');
  apt('fontconfig', 'fonts-noto-cjk');
}

/** For a program that no package of the system has brought: on Debian, these bring what it lacks. */
export function ensureLibraries(program, ...packages) {
  const { stdout } = spawnSync('ldd', [program], { encoding: 'utf8' });
  const missing = stdout?.match(/\S+(?= => not found)/g);
  if (!missing) return;
  if (!isDebianRoot()) fail(`${program} needs ${missing.join(', ')}.`);
  console.log('Installing libraries …');
  apt(...packages);
}

function findBrowser() {
  const candidates = [
    process.env.CHROME_PATH,
    ...['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'].map(
      onPath,
    ),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    // Edge is a Chromium, too, and comes with Windows.
    ...['ProgramFiles', 'ProgramFiles(x86)', 'LOCALAPPDATA'].flatMap((folder) => [
      join(process.env[folder] ?? '', 'Google/Chrome/Application/chrome.exe'),
      join(process.env[folder] ?? '', 'Microsoft/Edge/Application/msedge.exe'),
    ]),
  ];
  return candidates.find((path) => path && existsSync(path)) ?? null;
}

function onPath(name) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.map((folder) => join(folder, name)).find((path) => existsSync(path));
}

function isDebianRoot() {
  const system = existsSync('/etc/os-release') ? readFileSync('/etc/os-release', 'utf8') : '';
  return /^ID=debian/m.test(system) && process.getuid?.() === 0;
}

let listsFresh = false;

function apt(...names) {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  if (!listsFresh) run('apt-get', ['update', '-qq'], { env });
  listsFresh = true;
  run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...names], {
    env,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
