import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function takeHeartAt({ jump, until, find, drag }: LevelPlayer, x: number): Promise<void> {
  await jump();
  await until(() => find('CC_nodeRoleGirl').x < x, 'she comes');
  await drag('CC_nodeRoleGirlHeart', { x: -60, y: 110 });
}

/** He lets her clear the way first. */
export const win: Play = async (player) => {
  await takeHeartAt(player, 190);
  await player.walk('right');
};

export const winOverTheIdlers: Play = async (player) => {
  await takeHeartAt(player, 390);
  await player.walk('right', -40);
  await player.leap('right');
  await player.walk('right');
};

export const loseDraggedAlong: Play = async ({ walk, until }) => {
  await walk('right', -60);
  await until(() => false, 'she reaches the shop');
};

export const loseJumping: Play = async ({ walk, leap, until }) => {
  await walk('right', -60);
  await leap('right');
  await leap('right');
  await until(() => false, 'she reaches the shop');
};
