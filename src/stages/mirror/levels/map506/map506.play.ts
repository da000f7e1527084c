import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function bump({ drag, walk, jump, landed, find, hero }: LevelPlayer, place: number) {
  const tile = find(`CC_nodePassword${place}`);
  const { x } = tile;
  await drag(tile, { x, y: 70 });
  await walk(hero.x < x ? 'right' : 'left', x);
  await jump();
  await landed();
}

/** Back to where nothing hangs over him, and up when it comes. */
async function dodge({ walk, jump, landed, until, find, hero }: LevelPlayer, runner: string) {
  await walk('left', hero.x - 75);
  await until(() => find(runner).x < hero.x + 290, 'it is nearly there');
  await jump();
  await landed();
}

async function enter({ tap, wait }: LevelPlayer, code: number[]) {
  await tap('keypad');
  await wait(0.6);
  for (const digit of code) await tap(`CC_node${digit}`);
}

export const win: Play = async (player) => {
  const { walk, wait } = player;
  await bump(player, 2);
  await dodge(player, 'CC_nodeMonster2');
  await bump(player, 1);
  await dodge(player, 'CC_nodeMonster');
  await bump(player, 3);
  await walk('right', 110);
  await wait(2);
  await bump(player, 4);
  await enter(player, [1, 2, 4, 0]);
};

export const winAfterTheOldCodeFails: Play = async (player) => {
  await enter(player, [5, 2, 1, 0]);
  await player.wait(1.5);
  await enter(player, [1, 2, 4, 0]);
};

/** In the main line he stays under the block, and bumps it again. */
export const loseWaitingForCoins: Play = async (player) => {
  await bump(player, 1);
  await player.jump();
};

export const loseToThePair: Play = (player) => bump(player, 2);

export const loseUnderTheBombs: Play = (player) => bump(player, 3);
