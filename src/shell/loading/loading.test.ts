import { beforeEach, expect, test, vi } from 'vitest';
import { play } from '@/app/headless';
import { init } from '@/app/init';
import { app, input, physics, setHost, TestHost } from '@/engine';
import { Manager, registerViews } from '@/framework';
import { FakeSdk } from '../bridge/FakeSdk';
import { mgrNative } from '../bridge/mgrNative';
import { mgrDirector } from '../director/mgrDirector';
import { mgrSound } from '../sound/mgrSound';
import { vLoadingScene } from './vLoadingScene';

registerViews({ loading: { vLoadingScene } });

let host: TestHost;
const scene = () => mgrDirector.getSceneRoot().children[0]?.name;
const title = () => mgrDirector.getSceneRoot().children[0] as vLoadingScene;
/** What the player reads of the progress. */
const told = () => (title().labelProgress.node.active ? title().labelProgress.text : null);

beforeEach(() => {
  host = new TestHost();
});

/** What the page does once the player has agreed to the terms. */
function launch(): void {
  setHost(host);
  app.reset();
  Manager._managerInstances.length = 0;
  init();
  mgrDirector.refreshSceneSize();
  mgrDirector.enterScene('vLoadingScene');
}

test('the hero crosses the screen in peace; then comes the first level, and the hub ever after', async () => {
  launch();
  await play(host, 2.6);
  expect([scene(), physics.enabled]).toEqual(['vLoadingScene', false]);
  await play(host, 1);
  expect([scene(), physics.enabled]).toEqual(['vGameScene', true]);
  expect(mgrSound.getPlayingMusicSoundId()).toBe('1');
  await play(host, 1.5);
  launch();
  await play(host, 3.6);
  expect(scene()).toBe('vHubScene');
});

test('while the SDK withholds its leave the game waits, and then begins once', async () => {
  const permission = { isAllowed: false };
  const ask = mgrNative.isAllowStartGame;
  mgrNative.isAllowStartGame = () => permission.isAllowed;
  const load = vi.spyOn(Manager, 'loadAllManagers');
  launch();
  await play(host, 5);
  expect([scene(), told()]).toEqual(['vLoadingScene', null]);
  title().onUiMsg('UPDATER_UI_MSG_GET_VERSION');
  expect(told()).toBe('准备中...');
  title().onUiMsg('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
  permission.isAllowed = true;
  await play(host, 1);
  expect(scene()).toBe('vGameScene');
  expect(load).toHaveBeenCalledOnce();
  mgrNative.isAllowStartGame = ask;
});

test('who waits longer than the hero takes is told how far the game has come', async () => {
  launch();
  const preload = vi
    .spyOn(mgrDirector, 'preloadRess')
    .mockImplementation((_list, _done, progress) => {
      progress?.(1, 3);
    });
  await play(host, 2.6);
  expect(told()).toBeNull();
  await play(host, 0.3);
  expect(told()).toBe('33%');
  preload.mockRestore();
});

test('who reads the age notice is not interrupted', async () => {
  launch();
  await play(host, 1);
  const notice = mgrDirector.openDialog('vAgeTipDialog')!;
  await play(host, 4);
  expect(scene()).toBe('vLoadingScene');
  notice.closeDialog();
  await play(host, 1);
  expect(scene()).toBe('vGameScene');
});

test('on Huawei the game begins with a tap, also when it has loaded for longer than the hero takes', async () => {
  const sdk = new FakeSdk();
  sdk.isAllowStartGame = () => host.clock.now() > late;
  launch();
  const late = host.clock.now() + 5;
  sdk.answer('/c/getBaseChannelInfoResult', { appName: 'Huawei' });
  await play(host, 8);
  expect(scene()).toBe('vLoadingScene');
  const { x, y } = title().nodeMask.worldPosition;
  input.touchBegan(1, x, y);
  await play(host, 0.1);
  input.touchEnded(1, x, y);
  await play(host, 1);
  expect(scene()).toBe('vGameScene');
});
