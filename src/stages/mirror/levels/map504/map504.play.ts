import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It only asks not to give up.' };

async function climbTheWalls({ hold, letGo, jump, walk, wait, landed }: LevelPlayer) {
  for (const runUp of [-90, 110]) {
    await walk('right', runUp);
    await hold('right');
    for (let jumps = 0; jumps < 3; jumps++) {
      await jump();
      await wait(0.1);
    }
    await letGo('right');
    await landed();
  }
}

export const win: Play = async (player) => {
  const { walk, wait, hero } = player;
  await climbTheWalls(player);
  // What wins in the main line.
  await walk('right', () => hero.x < -200);
  await wait(0.8);
  await climbTheWalls(player);
  await walk('right');
};
