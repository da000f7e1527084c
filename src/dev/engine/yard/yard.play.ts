/*
 * Opens the yard as a fresh scene and plays it through with simulated keys and a finger. The
 * caller supplies `nextFrame`, so the same steps run in a browser and in a test. The steps depend
 * on one another, each waiting for the result of the last.
 */
import { app, instantiate, Node, physics, registerFiles, Skeleton, Sprite } from '@/engine';
import { Hands, type NextFrame } from '@/play/Hands';
import { yard } from './yard.prefab';

registerFiles(import.meta.glob('/resources/skeleton/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));

export function openYard(): void {
  app.runScene(new Node('scene'));
  app.scene.addChild(instantiate(yard));
  physics.enabled = true;
}

/** Plays the yard from its left end to its right one, and tells where things are then. */
export async function playYard(nextFrame: NextFrame) {
  openYard();
  const hands = new Hands(nextFrame, () => app.scene.find('level')!);
  const { drag, find, press, release, until } = hands;
  const hero = find('hero');
  const pictureOf = (name: string) => find(name).getComponent(Sprite)!.path;
  const walkUntil = async (test: () => boolean, what: string) => {
    press('right');
    await until(test, what, 10);
    release('right');
  };
  await until(() => find('figure').getComponent(Skeleton)!.loaded, 'the figure');
  const title = hands.pointOf('title');

  await walkUntil(() => pictureOf('button').endsWith('Down'), 'the crate is on the button');
  await until(() => find('gate').y > 100, 'the balloons carry off the gate', 10);
  // Held for the whole walk, as Walker jumps only in a frame in which he stands.
  press('up');
  await walkUntil(() => hero.x > 200, 'he has jumped over the crate');
  release('up');
  await walkUntil(() => hero.x > 590, 'he stands on the log');
  // The finger goes 250 to the right, but Draggable stops the log at 800.
  await drag('platform', { x: 850, y: find('platform').y });
  await until(() => Math.abs(hero.x - find('platform').x) < 12, 'the log has taken him along', 1);
  await walkUntil(() => pictureOf('door').endsWith('Open'), 'the door opens');

  // The camera has moved by now, so an unchanged point shows that the title doesn't scroll with
  // the level.
  const { x, y } = hands.pointOf('title');
  if (x !== title.x || y !== title.y) throw new Error('The title has left its place.');
  return { hero: hero.x, crate: find('crate').x, camera: find('camera').x };
}
