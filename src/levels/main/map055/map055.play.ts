import type { Play } from '@/play/play';

export const win: Play = async ({ drag, tap, wait, walk, until, find, scene }) => {
  await drag(scene.find('CC_buttonRestart')!, 'CC_nodeGun');
  await wait(0.4);
  await tap('CC_nodeGunTouch');
  await until(() => !find('CC_nodeMonster').active, 'the monster has fled', 3);
  await walk('right');
};

/** A shot at the sky leaves him where he is, and there is no way over him. */
export const lose: Play = async ({ tap, wait, walk, leap }) => {
  await tap('CC_nodeGunTouch');
  await wait(1);
  await walk('right', -170);
  await leap('right');
};
