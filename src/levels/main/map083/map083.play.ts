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
async function kickThePinkOne(player: LevelPlayer): Promise<void> {
  const { walk, until, sees, leap, wait } = player;
  await walk('right', 150);
  await until(() => sees('CC_nodeMonster'), 'the pink shark has lost its rider');
  await wait(1.5);
  await until(() => sharksAt(player, 4).every(({ y }) => y < -100), 'the sky is clear');
  await leap('right');
  await walk('right');
}

export const win: Play = async (player) => {
  await reachTheLastJetty(player);
  await kickThePinkOne(player);
};

/** Over the water, with the arrow held down: he bounces back to the jetty, and stays there. */
export const winKickingInTheAir: Play = async (player) => {
  const { until, find, hold, jump, letGo } = player;
  await reachTheLastJetty(player);
  const pink = find('CC_nodeShark1');
  await until(() => !pink.active, 'the pink shark is down', 12);
  await until(() => pink.active, 'it sets out', 12);
  await hold('right');
  await jump();
  await until(() => find('CC_nodeRole').x > 175, 'he is over the water');
  await until(() => find('CC_nodeRole').x < 150, 'he is back');
  await player.wait(1);
  await letGo('right');
  await kickThePinkOne(player);
};

/** Who has been that far goes on from there. */
export const winAfterALoss: Play = async (player) => {
  await reachTheLastJetty(player);
  await player.wait(0.2);
  await player.die(() => player.leap('right'));
  await kickThePinkOne(player);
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
