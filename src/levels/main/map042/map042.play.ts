/*
 * Scripts one win and two losses: an open door set in the monster's way swallows it, while a jump
 * or a door left shut lets it reach the hero.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, wait, tap, drag, until, find }) => {
  await walk('right', -280);
  // The short walk counts as the first move and starts the scene; this gives it time to get past
  // the warning to the call that frees the door.
  await wait(1.2);
  await tap('CC_nodeDoorFalse');
  // At x -60 the door stands between him at -280 and the monster, which is swallowed once its x is
  // -40 or less.
  await drag('CC_nodeDoorFalse', { x: -60, y: -30 });
  await until(() => !find('CC_nodeMonster').active, 'the monster is gone');
  await walk('right', 'CC_nodeDoorEnd');
};

/** He jumps, too. */
export const lose: Play = async (player) => {
  const { walk, leap, find, hero } = player;
  await walk('right', () => find('CC_nodeMonster').x - hero.x < 260);
  await leap('right');
};

/** A door that is shut doesn't stop him. */
export const loseBehindShutDoor: Play = async ({ walk, wait, drag }) => {
  await walk('right', -280);
  await wait(1.2);
  await drag('CC_nodeDoorFalse', { x: -60, y: -30 });
};
