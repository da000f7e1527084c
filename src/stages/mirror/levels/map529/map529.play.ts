/*
 * Plays the level to its win: three crates are lifted and broken, then a fourth serves as a step
 * from which the hero jumps against the hidden crate.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, jump, landed, until, find, findAll, wait }) => {
  // Three crates are all that the main line has.
  for (let broken = 1; broken <= 3; broken++) {
    await drag('CC_nodeBox', { x: -110, y: 80 });
    await until(() => findAll('CC_nodeBoxBad').length === broken, 'the crate breaks');
    await wait(0.6);
  }
  await until(() => !find('CC_nodeKey').active, 'no key was in them', 0);
  // At -60 it is below the -20 from which a crate breaks, so it stays whole, right under the
  // hidden one.
  await drag('CC_nodeBox', { x: 23, y: -60 });
  await walk('right', -90);
  await jump();
  await walk('right', 15);
  await landed();
  await jump();
  await until(() => find('CC_nodeDoorEnd').active, 'the key has opened the door', 4);
  await walk('right');
};
