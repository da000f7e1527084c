import type { Play } from '@/play/play';

const ontoAForebear: Play = async ({ walk, leap, startOver, landed }) => {
  await walk('right', -215);
  await leap('right', 1);
  await startOver();
  await walk('right', -215);
  await leap('right', 1);
  await landed();
};

export const win: Play = async (player) => {
  const { walk, leap, wait } = player;
  await ontoAForebear(player);
  await wait(0.8);
  await leap('right');
  await walk('right');
};

/** Too wide for one jump. */
export const lose: Play = async ({ walk, leap }) => {
  await walk('right', -190);
  await leap('right', 3);
};

/** Who stays on the forebear's back goes down with him, all the way. */
export const loseByStandingStill = ontoAForebear;
