/*
 * Makes a test for each view and holds its class against its prefab. The names come from file
 * paths, `loadView` turns a name into a class, and the prefab comes through what `./modules` has
 * registered.
 */
import { expect, test } from 'vitest';
import { assets, setHost, TestHost } from '@/engine';
import { checkBindings, loadView, ViewBase } from '@/framework';
import '@/dev/editors';
import './modules';
import { views } from './views';

setHost(new TestHost());

const stageViews = import.meta.glob(['../{stages,dev/editors}/**/v[A-Z]*.ts', '!../**/*.*.ts']);
/**
 * Cuts off the folders and `.ts`: a path ending in `/vHubScene.ts` gives `vHubScene`.
 */
const names = Object.keys({ ...views, ...stageViews }).map((file) =>
  file.slice(file.lastIndexOf('/') + 1, -3),
);

test.each(names)('%s has a prefab with all that it binds', async (name) => {
  const View = await loadView(name);
  // Some are plain nodes that build themselves.
  if (!(View?.prototype instanceof ViewBase)) return;
  const path = new View()._getResourceName();
  if (!path) return;
  assets.load(`view/${path}`, 'prefab', () => {});
  await assets.whenIdle();
  const prefab = assets.peek(`view/${path}`, 'prefab');
  expect(prefab, path).toBeTruthy();
  expect(checkBindings(View, prefab!)).toEqual([]);
});
