import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** He jumps at one x and lets go of the pad over another. */
async function hop(
  { walk, hold, letGo, jump, until, hero, landed }: LevelPlayer,
  from: number,
  to: number,
) {
  if (hero.x < from) await walk('right', from);
  await hold('right');
  await jump();
  await until(() => hero.x >= to, `he is over ${to}`);
  await letGo('right');
  await landed();
}

async function crossThePool(player: LevelPlayer): Promise<void> {
  await hop(player, -250, -50);
  for (const x of [215, 415, 615, 815]) await hop(player, x - 190, x);
}

async function ride({ walk, leap, until, hero }: LevelPlayer): Promise<void> {
  await walk('right', 890);
  await leap('right', 0.8);
  await until(() => hero.x > 2400, 'he has landed before the champion');
}

export const win: Play = async (player) => {
  await crossThePool(player);
  await ride(player);
  await player.drag(player.findAll('prop')[1], 'CC_nodeMonster');
};

export const loseArmed: Play = async (player) => {
  await crossThePool(player);
  await player.act();
  await ride(player);
};

export const loseShrunk: Play = ({ walk }) => walk('right');

export const loseInThePool: Play = async (player) => {
  await hop(player, -250, -50);
  await player.walk('right');
};
