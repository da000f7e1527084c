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
  await player.drag('CC_smog', ASIDE);
  await cross(player);
};

/** What lies aside stays there. */
export const winAtTheSecondAttempt: Play = async (player) => {
  const { drag, die, walk, until, find } = player;
  await drag('CC_smog', ASIDE);
  await die(() => walk('right'));
  await until(() => find('CC_smog').x < -200, 'the lamps are in sight');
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

/** They needn't wait, since they can fly. */
export const loseToTheDucks: Play = async ({ walk, until, find }) => {
  await until(() => find('ducks').active, 'ducks cross at red');
  await walk('right');
};

/** Too far for one green. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};
