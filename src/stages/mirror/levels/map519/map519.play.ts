import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function jumpIntoThePit({ walk, until, hero }: LevelPlayer) {
  await walk('right', 100);
  await until(() => hero.y < -690, 'he stands in the cave');
}

export const win: Play = async (player) => {
  const { drag, walk, wait, leap, until, find, hero } = player;
  await drag('CC_nodeHat', { x: 300, y: 0 }, hero);
  await jumpIntoThePit(player);
  await walk('left', -240);
  await until(() => find('CC_nodeSpriteHatBad').active, 'the helmet takes the blow', 3);
  await wait(1);
  await leap('left');
  await walk('left');
};

/** What wins in the main line. */
export const loseBareheaded: Play = async (player) => {
  await jumpIntoThePit(player);
  await player.walk('left');
};

export const loseRunningBack: Play = async (player) => {
  await jumpIntoThePit(player);
  await player.walk('left', -182);
  await player.walk('right');
};
