import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const ASIDE = { x: -350, y: 60 };

/** At each green as far as it lasts. */
async function cross({ walk, until, find }: LevelPlayer): Promise<void> {
  const isLit = (lamp: string) => () => find(`CC_nodeSignal${lamp}`).opacity > 0;
  for (const goal of [-60, undefined]) {
    await until(isLit('Red'), 'the light turns red');
    await until(isLit('Green'), 'the light turns green');
    await walk('right', goal);
  }
}

export const win: Play = async (player) => {
  await player.drag('smog', ASIDE);
  await cross(player);
};

/** One foot on the far kerb doesn't count. */
export const loseAtTheKerb: Play = async ({ walk, until, find }) => {
  const isLit = (lamp: string) => () => find(`CC_nodeSignal${lamp}`).opacity > 0;
  await walk('right', -60);
  await until(isLit('Red'), 'the light turns red');
  await until(isLit('Green'), 'the light turns green');
  await walk('right', 238);
  await until(isLit('Red'), 'the light turns red');
  await walk('right');
};

/** Too far for one green. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};
