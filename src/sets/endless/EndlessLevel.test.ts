import { expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { TILE } from './EndlessGround';
import type { EndlessLevel } from './EndlessLevel';

test('new land is told of once, and the camera stops at its left end', async () => {
  const host = await startHeadless();
  mgrDirector.enterScene('vGameScene', { stageId: 10 });
  await play(host, 1.2);
  const level = (mgrDirector.getSceneRoot().children[0] as vGameScene)._map as EndlessLevel;
  const onNewTile = vi.spyOn(level, 'onNewTile');
  level.nodeRole.active = false;
  level.cameraMin = 100;
  for (const tile of [1, 0, 1, 2, 1, 0]) {
    level.nodeRole.x = tile * TILE;
    await play(host, 0.1);
    expect(level.nodeLoopGround2.x).toBe(tile * TILE);
  }
  expect(onNewTile.mock.calls).toEqual([[1], [2]]);
  expect(level.getCameraNode().x).toBe(100);
});
