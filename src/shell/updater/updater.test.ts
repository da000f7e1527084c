import { beforeEach, expect, test, vi } from 'vitest';
import { app, Node, setHost, TestHost } from '@/engine';
import { isGenuine, signedBytes } from './isGenuine';
import type { Patch, PatchHost } from './PatchHost';
import { UpdaterScript } from './UpdaterScript';
import { vUpdaterSceneBase } from './vUpdaterSceneBase';

const PACKAGE = { VERSION: '1.0', B_ID: 7, P_ID: 3, CHANNEL: 'main', HOST: 'patches.test' };
const BYTES = new Uint8Array([1, 2, 3]);

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
});

function phone(): PatchHost {
  return {
    readPatchInfo: () => JSON.stringify(PACKAGE),
    removePatches: vi.fn(),
    preparePatchFolder: () => true,
    download: async () => BYTES,
    apply: vi.fn(() => true),
    restart: vi.fn(),
  };
}

const patch = (pid: number, url = 'https://patches.test/p'): Patch => {
  return { pid, url, version: `1.${pid}`, signature: 's' };
};

async function start(device: PatchHost, list: Patch[] = [], template = 'https://%s/info') {
  const text = JSON.stringify({ P_ID: 9, PATCH_LIST: list });
  host.http.answer = () => ({ status: 200, text });
  const messages: string[] = [];
  const signed = async () => true;
  const updater = new UpdaterScript(new Node(), (name) => messages.push(name), device);
  Object.assign(updater, { _template: template, _isGenuine: signed });
  updater.startUpdate();
  host.clock.advance(6);
  await new Promise((resolve) => setTimeout(resolve));
  return messages.at(-1);
}

test('a fresh install settles with one restart, then fetches newer patches in order', async () => {
  const device = phone();
  expect(await start(device)).toBe('UPDATER_UI_MSG_GET_VERSION');
  expect(device.restart).toHaveBeenCalledOnce();
  expect(await start(device)).toBe('UPDATER_UI_MSG_ENTER_NEXT_SCENE');

  await start(device, [patch(2), patch(4), patch(5)]);
  expect(vi.mocked(device.apply).mock.calls.map(([{ pid }]) => pid)).toEqual([4, 5]);
  expect(host.storage.get('PATCH_PID')).toBe('5');
  expect(device.restart).toHaveBeenCalledTimes(2);
  expect(await start(device, [patch(5)])).toBe('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
});

test('a scene goes on once when the server stays silent', async () => {
  await start(phone());
  const abort = vi.fn();
  vi.spyOn(host.http, 'send').mockReturnValue(abort);
  const heard: string[] = [];
  const scene = new vUpdaterSceneBase({ patchHost: phone() });
  scene._template = 'https://%s/info';
  scene.buildUi = () => heard.push('built');
  scene.onUiMsg = (message) => heard.push(message);
  app.scene.addChild(scene);
  host.clock.advance(20);
  expect(heard).toEqual(['built', 'UPDATER_UI_MSG_GET_VERSION', 'UPDATER_UI_MSG_ENTER_NEXT_SCENE']);
  expect(abort).toHaveBeenCalledOnce();
});

test('where nothing can be stored the game starts all the same', async () => {
  vi.spyOn(host.storage, 'set').mockReturnValue(false);
  const device = phone();
  expect(await start(device, [patch(4)])).toBe('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
  expect(device.restart).not.toHaveBeenCalled();
});

test('what comes over an open line is not even asked for, and the game starts without it', async () => {
  const device = phone();
  await start(device);
  host.http.requests.length = 0;
  expect(await start(device, [], 'http://%s/info')).toBe('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
  expect(host.http.requests).toEqual([]);
  const bad = patch(4, 'http://patches.test/p');
  expect(await start(device, [bad])).toBe('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
  expect(device.apply).not.toHaveBeenCalled();
});

test('only what the maker has signed for this channel and number is genuine', async () => {
  const { subtle } = globalThis.crypto;
  const algorithm = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
  const keys = await subtle.generateKey(algorithm, true, ['sign', 'verify']);
  const base64 = (data: ArrayBuffer) => Buffer.from(data).toString('base64');
  const publicKey = base64(await subtle.exportKey('spki', keys.publicKey));
  const data = signedBytes('main', 4, BYTES);
  const signature = base64(await subtle.sign(algorithm, keys.privateKey, data));
  const signed = { ...patch(4), signature };

  expect(await isGenuine('main', signed, BYTES, publicKey)).toBe(true);
  expect(await isGenuine('test', signed, BYTES, publicKey)).toBe(false);
  expect(await isGenuine('main', { ...signed, pid: 5 }, BYTES, publicKey)).toBe(false);
  expect(await isGenuine('main', signed, new Uint8Array([1, 2, 4]), publicKey)).toBe(false);
  expect(await isGenuine('main', signed, BYTES, '')).toBe(false);
});
