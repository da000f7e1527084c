import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'Any monster may be a big one.' };

const takeGun = ({ walk, sees }: LevelPlayer) => walk('right', () => sees('CC_buttonFire'));

async function fire({ tap, wait }: LevelPlayer, times: number): Promise<void> {
  for (let shot = 0; shot < times; shot++) {
    await tap('CC_buttonFire');
    await wait(0.32);
  }
}

async function turn({ walk, hero }: LevelPlayer, side: 'left' | 'right'): Promise<void> {
  await walk(side, hero.x + (side === 'left' ? -5 : 5));
}

export const win: Play = async (player) => {
  const { walk, until, findAll } = player;
  await takeGun(player);
  await turn(player, 'left');
  await fire(player, 1);
  await turn(player, 'right');
  await fire(player, 5);
  await until(() => findAll('marcher').every(({ x }) => x > 520), 'the street is clear');
  await walk('right');
};

/** Who calls for help at once needs no second shot. */
export const winByWatching: Play = async (player) => {
  const { walk, wait, until, findAll } = player;
  await takeGun(player);
  await turn(player, 'left');
  await fire(player, 1);
  await wait(3);
  await until(() => findAll('marcher').every(({ x }) => x > 520), 'the street is clear');
  await walk('right');
};

export const loseRunningIntoThem: Play = ({ walk }) => walk('right');

/** They come faster and faster. */
export const loseAllAlone: Play = async (player) => {
  await takeGun(player);
  while (!player.isOver()) await fire(player, 1);
};
