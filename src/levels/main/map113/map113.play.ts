import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function watchTheMonster({ jump, until, find, wait }: LevelPlayer): Promise<void> {
  const monster = find('CC_nodeMonster');
  await jump();
  await until(() => monster.x > -100, 'the monster steps up');
  await until(() => monster.x <= -199.9, 'it has thrown and is back');
  await wait(0.2);
}

async function throwThree({ walk, sees, until, act }: LevelPlayer): Promise<void> {
  await walk('right', () => sees('CC_nodeBar'));
  for (let i = 0; i < 3; i++) {
    await until(() => sees('CC_nodeBar'), 'the needle swings');
    await act();
  }
}

export const win: Play = async (player) => {
  await watchTheMonster(player);
  await player.drag('CC_nodeWall', { x: 200, y: -60 });
  await throwThree(player);
};

export const loseFairly: Play = async (player) => {
  await watchTheMonster(player);
  await throwThree(player);
};

/** Half the way is not enough: the line rolls back. */
export const loseHalfHearted: Play = async (player) => {
  await watchTheMonster(player);
  await player.drag('CC_nodeWall', { x: 75, y: -60 });
  await throwThree(player);
};
