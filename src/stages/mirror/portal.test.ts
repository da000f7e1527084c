import { expect, test } from 'vitest';
import { findStage } from '@/play/findStage';
import { Hands } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene, isOpen, openDialogs, openStage } from '@/play/openStage';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrStageMirror } from '@/player/progress/mgrStageMirror';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';

const MAIN = 'vStageChooseDialog';
const MIRROR = 'vStageMirrorChooseDialog';

const dialogs = () => openDialogs().map((dialog) => dialog.context.__viewName);

async function begin() {
  const game = await newGame();
  // As the loading scene does: only then is it known which videos there are.
  mgrSdk.onLoadingComplete();
  const hands = new Hands(game.nextFrame, () => mgrDirector.getRoot());
  /** Gives the dialogs that are open on the other side. */
  const takePortal = async (address: string) => {
    const stage = findStage(address);
    openStage(stage);
    await hands.until(() => isOpen(stage));
    await hands.wait(1);
    await hands.tap('CC_nodeStageChange');
    await hands.tap('CC_nodeStageChange');
    await hands.until(() => currentScene()?.context.__viewName === 'vHubScene');
    await hands.wait(2);
    return dialogs();
  };
  return {
    ...hands,
    endMainLine: () => takePortal(`normal:${mgrStage.getCurMaxStageId()}`),
    endMirrorWorld: () => takePortal(`mirror:${mgrStageMirror.getCurMaxStageId()}`),
  };
}

test('a video opens the mirror world, and from then on the portal leads both ways', async () => {
  const { tap, wait, until, findAll, endMainLine, endMirrorWorld } = await begin();
  expect(await endMainLine()).toEqual([MAIN]);

  await tap('CC_buttonStageMirror');
  await wait(1);
  await tap('CC_buttonAd');
  await until(() => dialogs().includes(MIRROR), 'the video has been watched', 40);
  await wait(1.5);
  await tap(findAll('CC_buttonItem')[0]);
  await until(() => isOpen(findStage('map501')));
  await wait(1);

  expect(await endMirrorWorld()).toEqual([MAIN]);
  expect(await endMainLine()).toEqual([MIRROR]);
});

test("the chooser's key leads to the dragon's room", async () => {
  const { tap, until, endMainLine } = await begin();
  await endMainLine();
  await tap('CC_LLB_nodeKey');
  await until(() => isOpen(findStage('map999')));
});
