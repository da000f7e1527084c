import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'The logs fall where they like.' };

const OVER_THE_ICE = { x: 30, y: 60 };

/** Whether the logs reach from the bank to the pier without a gap. */
function isBridged({ findAll }: LevelPlayer): boolean {
  const middles = [-230, ...findAll('log').map(({ x }) => x), 290].sort((a, b) => a - b);
  return middles.every((x, i) => i === 0 || x - middles[i - 1] < 113);
}

async function shakeOutLogs(player: LevelPlayer): Promise<void> {
  const finger = await player.touch('CC_nodeFire');
  await finger.moveTo(OVER_THE_ICE);
  for (let tries = 0; tries < 40 && !isBridged(player); tries++) {
    await finger.rub(3, { x: 30, y: 0 });
    await player.wait(0.35);
  }
  await finger.lift();
  await player.wait(0.8);
}

export const win: Play = async (player) => {
  await shakeOutLogs(player);
  await player.rub('CC_nodeFire');
  await player.wait(1);
  await player.walk('right');
};

/** What helped in the main line leaves open water. */
export const strandWithoutLogs: Play = async ({ rub, drag, wait }) => {
  await rub('CC_nodeFire');
  await drag('CC_nodeFire', OVER_THE_ICE);
  await wait(5);
};

export const loseWithoutLogs: Play = async (player) => {
  await strandWithoutLogs(player);
  await player.walk('right', -170);
  await player.leap('right', 2);
};

/** Logs on whole ice are as slippery as the ice. */
export const loseSliding: Play = async (player) => {
  await shakeOutLogs(player);
  await player.walk('right');
};

export const loseRedHot: Play = async ({ rub, walk, wait, level }) => {
  await rub('CC_nodeFire');
  await walk('right', () => level.controls.isLocked('right'));
  await wait(1.2);
  await walk('right');
};

/** The fire has warmed him on the bank, and he burns through the logs. */
export const loseRedHotOnLogs: Play = async (player) => {
  const { drag, rub, wait, walk, level } = player;
  await shakeOutLogs(player);
  await drag('CC_nodeFire', { x: -290, y: 0 });
  await wait(0.8);
  await rub('CC_nodeFire');
  await walk('right', () => level.controls.isLocked('right'));
  await wait(1.2);
  await walk('right');
};
