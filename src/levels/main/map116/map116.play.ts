import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function pick({ walk, act, until, level, placeOf, wait }: LevelPlayer, spot: number) {
  await walk('right', placeOf(`CC_nodeShopPos${spot}`).x - 40);
  await act();
  await wait(0.2);
  await until(() => !level.controls.isLocked('left'), 'he has picked');
}

/** Two bunches for her, and then the hive falls. */
async function stirBees(player: LevelPlayer): Promise<void> {
  for (const spot of [11, 12]) {
    await pick(player, spot);
    await player.walk('left', -250);
  }
  await pick(player, 21);
}

/** He stays under the hive: the flower is there. */
export const win: Play = async (player) => {
  const { x } = player.placeOf('CC_nodeShopPos21');
  await player.drag('CC_nodeFlower', { x: 0, y: -20 });
  await stirBees(player);
  await player.walk('right', x + 40);
  await player.until(() => player.sees('CC_nodeHeart'), 'the bees are in love');
  await pick(player, 21);
  await player.walk('left');
};

export const loseStung: Play = async (player) => {
  await stirBees(player);
  await player.walk('left', 200);
  await player.until(() => false, 'the bees come');
};

export const loseToHerKick: Play = async (player) => {
  await stirBees(player);
  await player.walk('left');
};

/** Who runs past the hive has them behind him only for a while. */
export const loseToTheirReturn: Play = async (player) => {
  await stirBees(player);
  await player.walk('right', 900);
  await player.until(() => false, 'the bees come back', 18);
};

/** She has had two bunches, bees or no bees. */
export const winWithWhatSheHasHad: Play = async (player) => {
  await player.die(async () => {
    await stirBees(player);
    await player.walk('left');
  });
  await player.drag('CC_nodeFlower', { x: 0, y: -20 });
  await pick(player, 11);
  await player.until(() => player.sees('CC_nodeHeart'), 'the bees are in love');
  await pick(player, 11);
  await player.walk('left');
};

/** They scent a flower also when they are on their way already. */
export const winWithTheSwarmOut: Play = async (player) => {
  await stirBees(player);
  await player.walk('right', 560);
  await player.until(() => player.find('CC_nodeMF2').x < -300, 'they have flown past him', 6);
  await player.walk('left', 0);
  await player.drag('CC_nodeFlower', { x: -150, y: -20 });
  await player.until(() => player.sees('CC_nodeHeart'), 'the bees are in love');
  await player.walk('left', -250);
  await player.until(() => isSpeaking(player.find('CC_nodeRoleGirl')), 'she misses her grapes', 1);
  await pick(player, 21);
  await player.walk('left');
};
