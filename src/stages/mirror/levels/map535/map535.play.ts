import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const flood: Play = async ({ wait, touch }) => {
  await wait(1.5);
  const thumb = await touch('CC_nodeTouchJump');
  await thumb.moveBy(0, 150);
  await thumb.lift();
  await wait(1.4);
};

async function dive({ touch, until, hero }: LevelPlayer, y: number): Promise<void> {
  const thumb = await touch('CC_nodeTouchDown');
  await until(() => hero.y < y, `he is down at ${y}`);
  await thumb.lift();
}

/** Around the end of the upper lane, and back between the two. */
const swimHalfway: Play = async (player) => {
  await flood(player);
  await player.walk('right', 330);
  await dive(player, -65);
  await player.walk('left', -205);
};

export const win: Play = async (player) => {
  await swimHalfway(player);
  await player.drag('CC_nodeQt', 'CC_nodeRole');
  await dive(player, -230);
  await player.walk('right');
};

/** Straight down to the exit, as in the main line. */
export const loseToTheSharks: Play = async (player) => {
  await flood(player);
  await player.walk('right', 330);
  await dive(player, -246);
};

export const loseOutOfBreath: Play = async (player) => {
  await swimHalfway(player);
  await dive(player, -246);
  await player.walk('right');
};
