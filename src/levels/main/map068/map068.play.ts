import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function rideHigh({ walk, touch, until, leap, hero }: LevelPlayer): Promise<void> {
  await until(() => hero.y < -108, 'he stands on the board at rest');
  const finger = await touch('CC_nodeFountain1');
  await until(() => hero.y > 82, 'the other spring has lifted him high', 12);
  await finger.lift();
  await leap('right');
  await walk('right');
}

export const win: Play = async (player) => {
  await player.wait(1.2);
  await player.walk('right', 90);
  await rideHigh(player);
};

/** The finger comes down on the raised board, not on the mouth. */
export const winByPressingTheBoard: Play = async ({
  wait,
  walk,
  touch,
  until,
  leap,
  find,
  hero,
}) => {
  await wait(1.2);
  await walk('right', 90);
  await until(() => find('CC_nodeMovePlatform1').y > -13, 'the boards are up');
  const finger = await touch({ x: -130, y: -23 });
  await until(() => hero.y > 82, 'the other spring has lifted him high', 12);
  await finger.lift();
  await leap('right');
  await walk('right');
};

/** A low eruption falls short, even for a jump from the rising board. */
export const winAfterFallingShort: Play = async (player) => {
  const { wait, walk, until, leap, hero } = player;
  await wait(1.2);
  await walk('right', 90);
  await until(() => hero.y < -108, 'he stands on the board at rest');
  await until(() => hero.y > -23, 'the board has nearly risen');
  await leap('right');
  if (hero.y > 150) throw new Error('A low eruption has brought him onto the cliff.');
  await walk('left', 100);
  await rideHigh(player);
};
