/*
 * Plays the level to one win, two defeats and one dead end. They share the way to the fall of the
 * hive; a flower planted beforehand, or where the hero goes next, makes the difference.
 */
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function pick({ walk, act, until, level, placeOf, wait }: LevelPlayer, spot: number) {
  await walk('right', placeOf(`CC_nodeShopPos${spot}`).x - 40);
  await act();
  // Gives the lock time to set in; otherwise the next line could find him free before the pick has
  // begun.
  await wait(0.2);
  await until(() => !level.controls.isLocked('left'), 'he has picked');
}

/** Two bunches for her, and then the hive falls. */
async function stirBees(player: LevelPlayer): Promise<void> {
  for (const spot of [11, 12]) {
    await pick(player, spot);
    await player.walk('left', -310);
  }
  await pick(player, 21);
}

export const win: Play = async (player) => {
  await player.drag('CC_nodeFlower', { x: 0, y: -20 });
  await stirBees(player);
  await player.walk('left', -120);
  await player.until(() => player.sees('CC_nodeHeart'), 'the bees are in love');
  // The third bunch still hangs there, as the hive came down in its stead.
  await pick(player, 21);
  await player.walk('left');
};

export const loseStung: Play = async (player) => {
  await stirBees(player);
  await player.walk('left', 200);
  // Never true: time just passes until the swarm ends the level.
  await player.until(() => false, 'the bees come');
};

export const loseToHerKick: Play = async (player) => {
  await stirBees(player);
  await player.walk('left');
};

/** Who runs to the right loses the bees, but her temper stays. */
export const strandWithoutBees: Play = async (player) => {
  await stirBees(player);
  await player.walk('right', 900);
};
