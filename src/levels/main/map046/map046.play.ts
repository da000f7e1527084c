/*
 * Wins by pulling the monster up and walking under him, once directly and once after two doubles
 * have burst on him in vain.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk }) => {
  // The target lies far above the 70 at which LongLegs stops him, so the pull surely passes the 60
  // from which the hero agrees to walk.
  await drag('CC_nodeMonster', { x: 190, y: 200 });
  await walk('right');
};

/** Doubles run into the monster while the hero stays put. */
export const winAfterSendingDoubles: Play = async (player) => {
  const { tap, wait, hold, letGo, until, findAll, hero } = player;
  const start = hero.x;
  await tap('CC_nodeMenBegin');
  await wait(1.9);
  await tap('CC_nodeMenBegin');
  await until(() => findAll('double').length === 2, 'two are on their way', 2);
  await hold('right');
  // Right is held all this time, and x must still equal the start exactly, because the hero balks
  // instead of taking a step.
  await until(() => findAll('double').length === 0 && hero.x === start, 'both have burst', 5);
  await letGo('right');
  await win(player);
};
