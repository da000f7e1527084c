// Renders sounds so that they can be heard and seen, and measures them:
//   node tools/sound/check.mjs [--pictures] [--out folder] [name …]
// Without names it takes all. Files go to a new folder in the system's temp folder unless one is given.
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { createServer } from 'vite';
import { readArgs } from '../lib/args.mjs';

const RATE = 32000;
const { values: options, positionals: names } = readArgs({
  pictures: { type: 'boolean' },
  out: { type: 'string' },
});
const out = options.out ?? mkdtempSync(join(tmpdir(), 'sounds-'));
mkdirSync(out, { recursive: true });

const vite = await createServer({
  configFile: false,
  logLevel: 'error',
  server: { middlewareMode: true, ws: false },
  appType: 'custom',
});
const { renderSound } = await vite.ssrLoadModule('/src/engine/audio/renderSound.ts');
const { measure } = await vite.ssrLoadModule('/src/engine/audio/measure.ts');

console.log('sound              seconds   peak  loud   high%   dc      ms');
for (const file of files()) {
  const name = basename(file, '.json');
  if (names.length && !names.includes(name)) continue;
  report(name, JSON.parse(readFileSync(file, 'utf8')));
}
await vite.close();
console.log(`\n${out}`);

function files() {
  return ['sfx', 'bgm'].flatMap((folder) =>
    readdirSync(`resources/snd/${folder}`)
      .sort()
      .map((file) => `resources/snd/${folder}/${file}`),
  );
}

function report(name, recipe) {
  const started = performance.now();
  const channels = renderSound(recipe, RATE);
  const took = performance.now() - started;
  const { seconds, peak, loudness, high, offset } = measure(channels, RATE);
  const cells = [
    seconds.toFixed(2),
    peak.toFixed(1),
    loudness.toFixed(1),
    (high * 100).toFixed(1),
    offset.toFixed(4),
    took.toFixed(0),
  ];
  console.log(name.padEnd(18), ...cells.map((cell) => cell.padStart(6)));
  const wav = join(out, `${name}.wav`);
  writeFileSync(wav, wavOf(channels));
  if (options.pictures)
    execFileSync('sox', [
      wav,
      '-n',
      'remix',
      '1',
      'rate',
      '16000',
      'spectrogram',
      '-x',
      '400',
      '-y',
      '160',
      '-z',
      '80',
      '-r',
      '-o',
      join(out, `${name}.png`),
    ]);
}

function wavOf(channels) {
  const frames = channels[0].length;
  const data = Buffer.alloc(44 + frames * channels.length * 2);
  data.write('RIFF', 0);
  data.writeUInt32LE(data.length - 8, 4);
  data.write('WAVEfmt ', 8);
  data.writeUInt32LE(16, 16);
  data.writeUInt16LE(1, 20);
  data.writeUInt16LE(channels.length, 22);
  data.writeUInt32LE(RATE, 24);
  data.writeUInt32LE(RATE * channels.length * 2, 28);
  data.writeUInt16LE(channels.length * 2, 32);
  data.writeUInt16LE(16, 34);
  data.write('data', 36);
  data.writeUInt32LE(data.length - 44, 40);
  let at = 44;
  for (let i = 0; i < frames; i++)
    for (const channel of channels) at = data.writeInt16LE(Math.round(channel[i] * 32767), at);
  return data;
}
