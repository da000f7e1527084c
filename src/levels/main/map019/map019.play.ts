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
