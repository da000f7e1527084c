import { expect, test } from 'vitest';
import { assets, setHost, TestHost } from '@/engine';
import { checkBindings, getViewClass, ViewBase } from '@/framework';
import './modules';
import { views } from './views';

setHost(new TestHost());

const names = Object.keys(views).map((file) => file.slice(file.lastIndexOf('/') + 1, -3));

test.each(names)('%s has a prefab with all that it binds', async (name) => {
  const View = getViewClass(name);
  // Some are plain nodes that build themselves.
  if (!View) return;
  const path = new View()._getResourceName();
  if (!path) return;
  assets.load(`view/${path}`, 'prefab', () => {});
  await assets.whenIdle();
  const prefab = assets.peek(`view/${path}`, 'prefab');
  expect(prefab, path).toBeTruthy();
  expect(View.prototype).toBeInstanceOf(ViewBase);
  expect(checkBindings(View, prefab!)).toEqual([]);
});
