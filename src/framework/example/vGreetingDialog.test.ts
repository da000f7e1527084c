/*
 * Plays the greeting dialog through with its real prefab: first that its bindings match, then
 * text, stars and the close button. Frames are ticked by hand.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { app, assets, findModule, input, type Node, setHost, TestHost } from '@/engine';
import { checkBindings, DialogBase } from '@/framework';
import { vGreetingDialog } from './vGreetingDialog';
import { vGreetingDialog as prefab } from './vGreetingDialog.prefab';

// Serves the prefab files of this folder by file name.
assets.register('prefab', findModule(import.meta.glob('./*.prefab.tsx')));

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
});

function wait(seconds: number): void {
  for (let left = seconds; left > 0; left -= 1 / 60) app.tick(1 / 60);
}

function tap(node: Node): void {
  const { x, y } = node.worldPosition;
  input.touchBegan(1, x, y);
  app.tick(1 / 60);
  input.touchEnded(1, x, y);
  app.tick(1 / 60);
}

test('the prefab has all that the view binds', () => {
  expect(checkBindings(vGreetingDialog, prefab)).toEqual([]);
});

test('greets by name, shows stars and closes with its button', async () => {
  const fOnGreeted = vi.fn();
  const dialog = new vGreetingDialog({ playerName: '蛋蛋', fOnGreeted });
  dialog.openDialog();
  await assets.whenIdle();
  expect(dialog.labelText.text).toBe('你好，蛋蛋');

  dialog.sendMsg('GAME_STAR', 1);
  // The series counts from 0 while the prefab's names count from 1, so 1 lights CC_nodeStar2.
  expect(dialog.nodeStar.map((star) => star.active)).toEqual([false, true, false]);

  // Outlasts the opening's 0.3 s, so the button has stopped growing into place when its position
  // is read.
  wait(0.4);
  tap(dialog.buttonClose.node);
  wait(0.4);
  expect(fOnGreeted).toHaveBeenCalledOnce();
  expect(DialogBase.hasDialogExists()).toBe(false);
});
