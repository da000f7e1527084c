import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { Speech } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrDirector } from '@/shell/director/mgrDirector';

test('somebody in the level speaks up after the second loss', async () => {
  const host = await startHeadless();
  const scene = () => mgrDirector.getSceneRoot().children[0] as vGameScene;
  const heard = () =>
    scene()
      ._map.getComponentsInChildren(Speech)
      .some(({ line }) => !!line);
  mgrDirector.enterScene('vGameScene', { stageId: 48 });
  const words = [];
  for (let attempt = 0; attempt < 3; attempt++) {
    await play(host, 3);
    words.push(heard());
    scene().sendMsg('GAME_DEAD');
    await play(host, 1);
  }
  expect(words).toEqual([false, false, true]);
});
