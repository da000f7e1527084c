import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Along the ground to the right, and back over the clouds. */
async function collectSix({ walk, jump, landed, hold, letGo, until, hero }: LevelPlayer) {
  await walk('right', 400);
  await walk('left', 350);
  await jump();
  await landed();
  for (const cloud of [115, -115, -320]) {
    await walk('left', cloud + 195);
    await jump();
    await hold('left');
    await until(() => hero.x < cloud + 60, 'he is above the next cloud');
    await letGo('left');
    await landed();
  }
  await walk('left', -300);
}

export const win: Play = async (player) => {
  await collectSix(player);
  await player.tap('CC_nodeRole');
};

export const winWithHisOwnPearlFirst: Play = async (player) => {
  await player.tap('CC_nodeRole');
  await player.tap('CC_nodeRole');
  await player.wait(1);
  await collectSix(player);
};
