import type { Play } from '@/play/play';

export const win: Play = async ({ hold, letGo, jump, walk, wait, landed, hero, find }) => {
  for (const wall of ['groudTop', 'groudTop2']) {
    const { x } = find(wall);
    await walk('right', x - 110);
    await hold('right');
    while (hero.x < x) {
      await jump();
      await wait(0.35);
    }
    await letGo('right');
    await landed();
  }
  await walk(hero.x < 400 ? 'right' : 'left');
};

/** From the first wall, which sinks under his feet. */
export const winFromWallToWall: Play = async (player) => {
  const { hold, letGo, jump, walk, wait, landed, hero } = player;
  await walk('right', -90);
  await hold('right');
  await jump();
  await wait(0.35);
  await jump();
  await wait(0.45);
  await letGo('right');
  await landed();
  await hold('right');
  while (hero.x < 230) {
    await jump();
    await wait(0.4);
  }
  await letGo('right');
  await landed();
  await walk(hero.x < 400 ? 'right' : 'left');
};
