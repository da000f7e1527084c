import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Jumps to the right, and lets go above that x. */
async function hop({ hold, jump, walk, landed }: LevelPlayer, x: number): Promise<void> {
  await hold('right');
  await jump();
  await walk('right', x);
  await landed();
}

const climb: Play = async (player) => {
  await player.drag('CC_nodePlatform2', { x: -70, y: 200 });
  for (const x of [-290, -70, 120]) await hop(player, x);
  await player.wait(1);
  await hop(player, 260);
};

export const win: Play = async (player) => {
  await climb(player);
  await player.walk('right');
};

/** What won in the main line: the island is pulled down to the shore. */
export const loseWithTheIsland: Play = async (player) => {
  await player.drag('CC_nodePlatform2', { x: -70, y: -180 });
  await player.walk('right', -340);
  await hop(player, -70);
  await player.wait(4);
};

/** It would have been enough, had the exit stayed. */
export const loseToTheDodge: Play = async (player) => {
  await player.drag('CC_nodePlatform2', { x: -70, y: 60 });
  for (const x of [-290, -70]) await hop(player, x);
  await player.walk('right', 35);
  await player.leap('right', 3);
};

export const loseByLeaping: Play = async (player) => {
  await climb(player);
  await player.walk('right', 365);
  await player.leap('right', 3);
};
