import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, input, type Node, type TestHost } from '@/engine';
import { DialogBase } from '@/framework';
import { mgrDirector } from '../director/mgrDirector';
import { mgrTip } from '../tips/mgrTip';
import { vMsgTip } from '../widgets/vMsgTip';
import { vGotItemDialog } from './vGotItemDialog';

let host: TestHost;

beforeEach(async () => {
  host = await startHeadless();
});

async function tap(name: string): Promise<void> {
  const { x, y } = (app.scene.find(name) as Node).worldPosition;
  input.touchBegan(1, x, y);
  await play(host, 1 / 60);
  input.touchEnded(1, x, y);
  await play(host, 1 / 60);
}

async function tapAll(...names: string[]): Promise<void> {
  for (const name of names) await tap(name);
}

async function open(name: string, context: object): Promise<void> {
  mgrDirector.openDialog(name, context);
  await play(host, 0.5);
}

test('the keypad hands over the digits once, whatever is tapped while it closes', async () => {
  const heard = vi.fn();
  app.events.on('GAME_PASSWORD_BACK', heard);
  await open('vPasswordDialog', { targetCount: 4 });
  await tapAll('CC_nodeDelete', 'CC_node1', 'CC_node2', 'CC_nodeDelete');
  await tapAll('CC_node5', 'CC_node6', 'CC_node0', 'CC_node9', 'CC_node9');
  expect(heard.mock.calls).toEqual([[{ words: [1, 5, 6, 0] }]]);
  await play(host, 0.5);
  expect(DialogBase.hasDialogExists()).toBe(false);
});

test('a lottery ticket takes three numbers, or none', async () => {
  const fOnNumCallback = vi.fn();
  await open('vLotteryTicketDialog', { fOnNumCallback });
  await tapAll('CC_node3', 'CC_node3', 'CC_node5', 'CC_node6', 'CC_buttonClose');
  await play(host, 0.5);
  await open('vLotteryTicketDialog', { fOnNumCallback });
  await tapAll('CC_node1', 'CC_buttonClose');
  expect(fOnNumCallback.mock.calls).toEqual([[[3, 3, 5]], [null]]);
});

test('each answer of a question runs its own callback and closes it', async () => {
  const clean = vi.fn();
  mgrTip.alertPrompt2('提示', '清理？', '取消', '清理', null, clean);
  expect(DialogBase.isDialogExist()).toBe(true);
  await play(host, 0.5);
  await tap('CC_button1');
  await play(host, 0.5);
  expect([clean.mock.calls.length, DialogBase.hasDialogExists()]).toEqual([0, false]);
  mgrTip.alertPrompt('提示', '清理！', '清理', clean);
  await play(host, 0.5);
  await tap('CC_button2');
  expect(clean).toHaveBeenCalledOnce();
});

test('one waiting dialog, also after a scene change took the last one', async () => {
  mgrTip.openWaitingDialog();
  mgrTip.openWaitingDialog();
  expect(mgrDirector.getUIRoot().children).toHaveLength(1);
  mgrDirector.removeCurScene();
  expect(mgrTip.isWaitingDialogOpened()).toBe(false);
  mgrTip.openWaitingDialog();
  expect(mgrTip.isWaitingDialogOpened()).toBe(true);
});

test('an empty password is asked for again', async () => {
  const fOnConfirm = vi.fn();
  await open('vPromptInputConfirmDialog', { fOnConfirm });
  await tap('CC_buttonSure');
  expect([fOnConfirm.mock.calls.length, DialogBase.hasDialogExists()]).toEqual([0, true]);
});

test('received things are shown one after another, groups beside them, also after a scene change', async () => {
  const shown = () => {
    const dialogs = mgrDirector
      .getUIRoot()
      .children.filter((view) => view instanceof vGotItemDialog);
    return dialogs.map((dialog) => dialog.context.itemId);
  };
  const fOnDialogClose = vi.fn();
  mgrTip.addGotItemTip(10001, 1);
  mgrTip.addGotItemTip(10002, 1);
  mgrTip.addGotItemTipGroup([
    { itemId: 20001, amount: 1, customerContext: { fOnDialogClose } },
    { itemId: 20002, amount: 1 },
  ]);
  await play(host, 0.5);
  expect(shown()).toEqual([10001, 20001]);
  await tap('CC_buttonClose');
  await play(host, 0.6);
  expect(fOnDialogClose).toHaveBeenCalledOnce();
  expect(shown()).toEqual([10001, 20002]);
  mgrDirector.enterScene('vLoadingScene');
  await play(host, 0.1);
  expect(shown()).toEqual([10002]);
});

test('message tips come one a second, and the same one does not queue twice', async () => {
  const floating = () =>
    mgrTip
      .getTipRootNode()
      .children.filter((tip) => tip instanceof vMsgTip)
      .map((tip) => tip.context.text);
  for (const text of ['一', '二', '二', '三']) mgrTip.showMsgTip(text);
  await play(host, 0.5);
  expect(floating()).toEqual(['一']);
  await play(host, 1);
  expect(floating()).toEqual(['一', '二']);
  await play(host, 1);
  expect(floating()).toEqual(['二', '三']);
  await play(host, 2);
  expect(floating()).toEqual([]);
});
