/*
 * Plays the race level to two wins and two losses. A tan comes first wherever 黑 is needed, and the
 * finger stays on the sun until 黑 shows, because leaving it early restarts the count. Dropping the
 * egg starts the race, so 黑 may come before or during it.
 */
import type { Play } from '@/play/play';

const sunbathe: Play = async ({ touch, wait, until, sees }) => {
  const finger = await touch('CC_nodeEgg');
  await finger.moveTo('CC_nodeSun');
  await until(() => sees('CC_nodeHei'), 'he is tanned');
  await finger.lift();
  await wait(0.6);
};

export const win: Play = async (player) => {
  await sunbathe(player);
  await player.drag('CC_nodeHei', 'CC_nodeBox3');
  await player.drag('CC_nodeEgg', 'CC_nodeBox3');
};

export const winAtTheLastMoment: Play = async (player) => {
  await sunbathe(player);
  await player.drag('CC_nodeEgg', 'CC_nodeBox2');
  await player.wait(1);
  await player.drag('CC_nodeHei', 'CC_nodeBox2');
};

export const loseOnTheFastestHorse: Play = async ({ drag }) => {
  await drag('CC_nodeEgg', 'CC_nodeBox1');
};

export const loseToTheDarkHorse: Play = async (player) => {
  await sunbathe(player);
  await player.drag('CC_nodeHei', 'CC_nodeBox1');
  await player.drag('CC_nodeEgg', 'CC_nodeBox2');
};
