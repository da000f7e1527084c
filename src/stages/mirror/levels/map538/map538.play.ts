import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const SPIKE_X = -384;

/** Knocks the glass against the spike above it, and stands it there. */
async function strike(
  { touch, wait }: LevelPlayer,
  times: number,
  standAt = SPIKE_X,
): Promise<void> {
  const finger = await touch('CC_nodeDoorHold');
  for (let i = 0; i < times; i++) {
    await finger.moveTo({ x: SPIKE_X, y: 90 });
    await finger.moveTo({ x: SPIKE_X, y: -10 });
  }
  await finger.moveTo({ x: standAt, y: -20 });
  await finger.lift();
  await wait(0.5);
}

export const win: Play = async (player) => {
  await strike(player, 4);
  await player.walk('right');
};

export const loseByRunning: Play = ({ walk }) => walk('right');

export const loseAfterThreeStrikes: Play = async (player) => {
  await strike(player, 3);
  await player.walk('right');
};

export const loseUnderAnotherSpike: Play = async (player) => {
  await strike(player, 4, -190);
  await player.walk('right');
};
