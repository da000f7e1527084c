import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const ON_THE_DOOR = { x: 312, y: -70 };

const pullLock = ({ drag }: LevelPlayer) => drag(ON_THE_DOOR, { x: 420, y: 70 });

async function climb({ walk, hold, letGo, jump, landed, until, hero }: LevelPlayer) {
  await walk('right', -375);
  for (const x of [-240, -70]) {
    await jump();
    await hold('right');
    await until(() => hero.x > x, 'he is over the next ledge');
    await letGo('right');
    await landed();
  }
}

export const win: Play = async (player) => {
  const { walk, wait, find } = player;
  await climb(player);
  await walk('right', () => find('CC_nodeBox').y < 60 || !find('CC_nodeBox').active);
  await wait(1);
  await pullLock(player);
  await walk('right', 285);
  await wait(1);
  await walk('left');
};

export const winAfterPullingInVain: Play = async (player) => {
  const { wait, until, findAll, find } = player;
  for (const locks of [2, 3]) {
    await pullLock(player);
    await until(() => findAll('CC_nodeLock').length === locks, 'the door has a new lock');
    await wait(1.5);
  }
  await until(() => find('CC_nodeBlock').active, 'the door is still barred');
  await win(player);
};

export const winAfterTreadingOnTheCrate: Play = async (player) => {
  const { walk, leap, until, find, startOver } = player;
  await climb(player);
  await walk('right', -55);
  await leap('right', 0.95);
  await until(() => !find('CC_nodeBox').active, 'the crate breaks');
  await startOver();
  await win(player);
};
