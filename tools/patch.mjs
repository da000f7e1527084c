// npm run patch -- keys maker.pem
//     makes the key that signs patches, and tells what a build has to know of it
// npm run patch -- sign maker.pem patch.bin --channel main --pid 5 --version 1.5 --url https://…/patch.bin
//     gives the patch's entry in the PATCH_LIST of the remote description
import { createPrivateKey, createPublicKey, generateKeyPairSync, sign } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { count, readArgs } from './lib/args.mjs';
import { ensurePackages, fail, root } from './lib/install.mjs';

const { values, positionals } = readArgs({
  channel: { type: 'string' },
  pid: count(),
  version: { type: 'string' },
  url: { type: 'string' },
});
const [task, keyFile, patchFile] = positionals;

if (task === 'keys' && keyFile) makeKeys();
else if (task === 'sign' && patchFile) await signPatch();
else
  fail(
    'npm run patch -- keys <key>, or sign <key> <patch> --channel … --pid … --version … --url …',
  );

/** Never over an older key: what it has signed would be worth nothing. */
function makeKeys() {
  const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const pem = privateKey.export({ type: 'pkcs8', format: 'pem' });
  try {
    writeFileSync(keyFile, pem, { mode: 0o600, flag: 'wx' });
  } catch (error) {
    fail(error.code === 'EEXIST' ? `${keyFile} is there already.` : error.message);
  }
  console.log(`Keep ${keyFile} to yourself. Builds that are to take its patches are made with\n`);
  console.log(`VITE_PATCH_KEY=${publicKeyOf(privateKey)}`);
}

async function signPatch() {
  const { channel, pid, version, url } = values;
  if (!channel || !pid || !version) fail('A patch needs its --channel, --pid and --version.');
  if (!url?.startsWith('https://')) fail('A patch needs its --url, which begins with https://.');
  ensurePackages();
  const { runnerImport } = await import('vite');
  const rules = await runnerImport(`${root}src/shell/updater/isGenuine.ts`, { logLevel: 'error' });
  const { isGenuine, signedBytes } = rules.module;

  const key = createPrivateKey(readFileSync(keyFile));
  const bytes = new Uint8Array(readFileSync(patchFile));
  const signature = sign('sha256', signedBytes(channel, pid, bytes), {
    key,
    dsaEncoding: 'ieee-p1363',
  }).toString('base64');
  const patch = { pid, version, url, signature };
  if (!(await isGenuine(channel, patch, bytes, publicKeyOf(key))))
    fail(`${keyFile} holds no key that games can check.`);
  console.log(JSON.stringify(patch, null, 2));
}

function publicKeyOf(privateKey) {
  return createPublicKey(privateKey).export({ type: 'spki', format: 'der' }).toString('base64');
}
