/*
 * Opens the list of tools and levels as a user does and checks that each tapped button leads to
 * the view and stage stored on it. The expectations are read from the buttons themselves, and each
 * round enters the list scene afresh.
 */
import { expect, test } from 'vitest';
import { openForTest } from '@/dev/workshop/kit/openForTest';
import { currentScene, openDialogs } from '@/play/openStage';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { vDevTestScene } from './vDevTestScene';

test('every button opens what it names', async () => {
  const { scene, hands, host, pass } = await openForTest<vDevTestScene>('vDevTestScene');
  const buttons = scene.nodeScrollViewContent.children.map((button) => ({
    view: button.name,
    stageId: Reflect.get(button, 'context')?.stageId,
  }));
  // Eleven tools take the indexes 0 to 10, so 11 is the level with the highest id.
  expect([buttons[11].stageId, buttons.at(-1)?.stageId]).toEqual([999, 1]);

  // Tools have no stageId, and a comparison with undefined is false, so none of them is skipped.
  for (const [i, { view, stageId }] of buttons.entries()) {
    // The stages' buttons are all alike, and opening every level would take minutes.
    if (stageId > 2 && stageId < 998) continue;
    mgrDirector.enterScene('vDevTestScene');
    await pass(0.05);
    // Taken from the current scene, since the one first opened has been left by now.
    const { scrollViewList, nodeScrollViewContent } = currentScene() as vDevTestScene;
    const button = nodeScrollViewContent.children[i];
    // A button at y -600 gets the offset 500, which shows it 100 below the top.
    scrollViewList.scrollToOffset({ x: 0, y: -button.y - 100 });
    await hands.tap(button);
    const opened = () => (view.endsWith('Dialog') ? openDialogs()[0] : currentScene());
    await hands.until(() => opened()?.name === view, view);
    expect(Reflect.get(opened()!.context, 'stageId')).toBe(stageId);
    await pass(0.6);
  }
  expect(host.complaints).toEqual([]);
});

test('a drag of the list opens nothing, and the way back leads to the hub', async () => {
  const { scene, hands, pass } = await openForTest<vDevTestScene>('vDevTestScene');
  // The drag begins on a button, so a release taken for a click would open it.
  await hands.drag('TestSpine', { x: 0, y: 200 });
  await pass(2);
  expect(scene.scrollViewList.getScrollOffset().y).toBeGreaterThan(100);
  await hands.tap(scene.buttonBack.node);
  await pass(2);
  expect(currentScene()?.name).toBe('vHubScene');
});
