import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const sharksAt = ({ findAll, find }: LevelPlayer, spot: number) =>
  findAll('nodeShark').filter(({ x }) => x === find(`CC_nodeGenPos${spot}`).x);

/** He waits until a shark has risen past him, and jumps through below it. */
async function hopUnder(player: LevelPlayer, spot: number, to: number): Promise<void> {
  const { until, hold, jump, walk, landed } = player;
  const heights = () => sharksAt(player, spot).map(({ y }) => y);
  await until(() => heights().some((y) => y < -100), 'a shark leaps or dives', 12);
  await until(() => heights().length > 0 && heights().every((y) => y > 200), 'it is high up', 12);
  await hold('right');
  await jump();
  await walk('right', to);
  await landed();
}

async function reachTheLastJetty(player: LevelPlayer): Promise<void> {
  await player.walk('right', -290);
  await hopUnder(player, 2, -105);
  await hopUnder(player, 1, 100);
}

/** The furball that he frees treads down the last sharks. */
export const win: Play = async (player) => {
  const { walk, until, sees, leap, wait } = player;
  await reachTheLastJetty(player);
  await walk('right', 150);
  await until(() => sees('CC_nodeMonster'), 'the pink shark has lost its rider');
  await wait(1.5);
  await until(() => sharksAt(player, 4).every(({ y }) => y < -100), 'the sky is clear');
  await leap('right');
  await walk('right');
};

export const loseToAShark: Play = async ({ walk, wait }) => {
  await walk('right', -250);
  await wait(6);
};

/** Whoever runs off at once is early for the last sharks, which nobody shall pass without help. */
export const loseHoppingAlong: Play = async ({ hold, jump, wait, isOver }) => {
  await hold('right');
  while (!isOver()) {
    await jump();
    await wait(0.43);
  }
};

export const loseInTheSea: Play = async ({ walk, wait }) => {
  await wait(1);
  await walk('right');
};
