/*
 * Runs one level headless and works it with simulated fingers: a drag has to move the copied
 * restart button without restarting, and a tap after it has to restart.
 */
import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import type { vGameScene } from '@/level/scene/vGameScene';
import { Hands } from '@/play/Hands';
import { mgrDirector } from '@/shell/director/mgrDirector';

test('buttons of the level stand where the scene had them, can be dragged without a press, and still work', async () => {
  const host = await startHeadless();
  const currentScene = () => mgrDirector.getSceneRoot().children[0] as vGameScene;
  const hands = new Hands(() => play(host, 1 / 60), currentScene);
  mgrDirector.enterScene('vGameScene', { stageId: 23 });
  await hands.wait(1.2);
  const scene = currentScene();
  const copy = hands.find('CC_nodeRestart');
  expect(scene.nodeBtnRestart.active).toBe(false);
  expect(copy.worldPosition).toEqual(scene.nodeBtnRestart.worldPosition);

  await hands.drag(copy, { x: 0, y: 0 });
  await hands.wait(1);
  expect(currentScene()).toBe(scene);
  expect(copy.x).toBeCloseTo(0);

  await hands.tap(copy);
  await hands.wait(1.5);
  // A restart shows as a new scene object, hence the comparison by identity.
  expect(currentScene()).not.toBe(scene);
  // The new level has its own copy, back at 406 although the old one was dragged to 0.
  expect(hands.find('CC_nodeRestart').x).toBeCloseTo(406);
});
