/*
 * Follows dialogs from opening to destruction, with time moved by hand. Messages and callbacks are
 * written to one shared list, so a test can check their order as well as their number. Waiting for
 * the assets binds a dialog, but its animations advance only with the frames a test runs.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { app, assets, input, setHost, TestHost } from '@/engine';
import { DialogBase, Tools } from '..';

// Other paths get null, which the test of the missing prefab relies on.
assets.register('prefab', (path) =>
  path === 'view/vBox' ? async () => <node name="vBox" /> : null,
);

class vBox extends DialogBase {
  override _getResourceName() {
    return 'vBox';
  }
}

let heard: string[];

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
  // The set of existing dialogs belongs to the module, so it is emptied here for each test.
  DialogBase.clearViews();
  heard = [];
  for (const name of ['MSG_DIALOG_ONLOAD', 'MSG_DIALOG_CLOSE']) {
    // A close message has no zIndex, and join turns undefined into nothing; hence the trailing
    // space in the expected text.
    app.events.on(name, ({ viewName, zIndex }) => heard.push([name, viewName, zIndex].join(' ')));
  }
});

function frames(seconds: number): void {
  for (let i = 0; i < seconds * 60; i++) app.tick(1 / 60);
}

async function open(context: ConstructorParameters<typeof vBox>[0], type = vBox): Promise<vBox> {
  const dialog = new type({ __viewName: 'vBox', ...context });
  dialog.openDialog();
  await assets.whenIdle();
  return dialog;
}

test('opens behind a growing shadow, closes once, and may be opened again from its own end', async () => {
  // Records whether a dialog still exists at the time of the call; false shows that it is
  // destroyed first.
  const fOnDialogClose = vi.fn(() => heard.push(`exists ${DialogBase.isDialogExist()}`));
  const dialog = await open({ fOnDialogClose });
  expect(dialog.bOpenCompleted).toBe(false);
  expect(dialog.layerShadow!.opacity).toBe(0);
  // 21 frames, just past the 0.3 s of the opening.
  frames(0.35);
  expect(dialog.bOpenCompleted).toBe(true);
  expect(dialog.layerShadow!.opacity).toBe(123);
  expect(dialog.nodeResource.scale).toBeCloseTo(1);

  dialog.nodeResource.setContentSize(100, 100);
  Tools.registerTouchHandler(dialog.nodeResource, () => heard.push('touched too late'));
  dialog.closeDialog();
  // Ignored, since the dialog is already closing; otherwise it would be gone before the check at
  // 0.1 s.
  dialog.closeDialog(true);
  // Lands on the resource node, but the cover added by closing takes it, so the handler above
  // stays silent.
  input.touchBegan(1, 0, 0);
  frames(0.1);
  expect(dialog.isValid).toBe(true);
  frames(0.3);
  expect(dialog.isValid).toBe(false);
  expect(fOnDialogClose).toHaveBeenCalledOnce();
  expect(heard).toEqual(['MSG_DIALOG_ONLOAD vBox 1000', 'MSG_DIALOG_CLOSE vBox ', 'exists false']);
});

test('an immediate dialog is open as soon as it is bound', async () => {
  const dialog = await open({ bImmediately: true, globalDialogzIndex: 1200 });
  expect(dialog.bOpenCompleted).toBe(true);
  expect(dialog.layerShadow!.opacity).toBe(123);
  expect(dialog.zIndex).toBe(1200);
  // The context's bImmediately holds for closing too, so no frames are needed.
  dialog.closeDialog();
  expect(dialog.isValid).toBe(false);
});

test('closed while it opens, a dialog never says that it is open', async () => {
  const dialog = await open({});
  frames(0.1);
  // Stops the delayed call that would have reported the opening as completed.
  dialog.closeDialog();
  frames(1);
  expect(dialog.isValid).toBe(false);
  expect(dialog.bOpenCompleted).toBe(false);
});

test('who is open is known through twins, early ends and scene changes', async () => {
  const first = await open({});
  await open({});
  expect(DialogBase.GOLBAL_DIALOG_NAME_DICT).toEqual({ vBox: 2 });
  first.closeDialog(true);
  // One twin is left, so the name must stay.
  expect(DialogBase.CUR_VIEWS).toEqual({ vBox: true });
  expect(DialogBase.GLOBAL_DIALOG_COUNT).toBe(1);

  class vNothingToShow extends vBox {
    override onResourceLoaded() {
      super.onResourceLoaded();
      // Closes while still being bound; the dialog was counted before that, so its destruction
      // takes it off again and the count stays 1.
      this.closeDialog(true);
    }
  }
  await open({}, vNothingToShow);
  expect(DialogBase.GLOBAL_DIALOG_COUNT).toBe(1);

  heard = [];
  // Destroying the nodes skips closeDialog, so the counts drop but no close message is sent.
  app.scene.destroyAllChildren();
  DialogBase.clearViews();
  expect(DialogBase.hasDialogExists()).toBe(false);
  expect(DialogBase.isDialogExist()).toBe(false);
  expect(heard).toEqual([]);
});

test('a dialog whose prefab is missing goes by itself', async () => {
  class vMissing extends vBox {
    override _getResourceName() {
      return 'vMissing';
    }
  }
  const fOnDialogClose = vi.fn();
  // Failed loading closes the dialog at once, and the callback still runs.
  const dialog = await open({ fOnDialogClose }, vMissing);
  expect(dialog.isValid).toBe(false);
  expect(fOnDialogClose).toHaveBeenCalledOnce();
});
