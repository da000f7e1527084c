import { play, startHeadless } from '@/app/headless';
import { AppEvent, app, input, instantiate, type PrefabElement } from '@/engine';
import { DialogBase } from '@/framework';
import type { vGameScene } from '@/level/scene/vGameScene';
import { Hands } from '@/play/Hands';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** For tests of the kit: the first level in the real scene, without its door and walls, with these pieces in it. */
export async function tryOut(...pieces: PrefabElement[]) {
  const host = await startHeadless();
  mgrDirector.enterScene('vGameScene', { stageId: 1 });
  await play(host, 1.2);
  for (const dialog of mgrDirector.getUIRoot().children) {
    if (dialog instanceof DialogBase) dialog.closeDialog(true);
  }
  const scene = mgrDirector.getSceneRoot().children[0] as vGameScene;
  const level = scene._map;
  for (const name of ['CC_nodeDoorEnd', 'walls']) level.find(name)?.destroy();
  level.addChild(instantiate({ kind: 'node', props: {}, children: pieces }));
  const hands = new Hands(
    () => play(host, 1 / 60),
    () => level,
  );
  await hands.wait(1.1);

  /** Holds a key down; gives how far the hero has come by then, in tens of pixels. */
  const holdKey = async (key: string, seconds = 0.5) => {
    const { x } = level.nodeRole;
    input.keyDown(key);
    await hands.wait(seconds);
    input.keyUp(key);
    await hands.frame();
    return Math.round((level.nodeRole.x - x) / 10) || 0;
  };
  const resize = (width: number, height: number) => {
    host.view = { width, height, pixelRatio: 1 };
    app.events.emit(AppEvent.resized);
  };
  const { find, frame, wait, tap, touch, drag } = hands;
  const hero = level.nodeRole;
  return { scene, level, hero, holdKey, resize, find, frame, wait, tap, touch, drag };
}
