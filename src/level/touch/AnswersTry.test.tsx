import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { input, instantiate, type Node } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Crate, ExitDoor, Ground } from '../kit';

test('a try wobbles the picture on top, unless somebody wants the touch or the thing is hidden', async () => {
  const host = await startHeadless();
  const prefab = (
    <node>
      <Ground />
      <node name="behind" y={-60} width={300} height={300} />
      <ExitDoor name="door" />
      <Crate name="crate" />
    </node>
  );
  const level = mgrDirector.getSceneRoot().addChild(instantiate(prefab));
  const [, behind, door, crate] = level.children as Node[];
  const wobbling = async () => {
    const { x, y } = crate.worldPosition;
    input.touchBegan(1, x, y + 30);
    input.touchEnded(1, x, y + 30);
    await play(host, 0.07);
    const moved = [door, crate].filter((node) => node.lean !== 0).map((node) => node.name);
    expect([door.angle, crate.angle]).toEqual([0, 0]);
    await play(host, 0.6);
    expect(Math.abs(door.lean) + Math.abs(crate.lean)).toBe(0);
    return moved;
  };
  expect(await wobbling()).toEqual(['crate']);
  crate.opacity = 0;
  expect(await wobbling()).toEqual(['door']);
  let heard = 0;
  registerTouchHandler(behind, () => heard++);
  expect(await wobbling()).toEqual([]);
  expect(heard).toBe(2);
});
