import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const onTree = ({ find }: LevelPlayer, apple = 'apple') =>
  find('CC_nodeApples').getChildByName(apple)!;

async function dropAppleOn(player: LevelPlayer, who: string) {
  await player.drag(onTree(player), { x: player.placeOf(who).x, y: 90 });
  await player.wait(1.3);
}

async function feed(player: LevelPlayer, who: string, apple?: string) {
  await player.drag(onTree(player, apple), who);
  await player.wait(1.6);
}

async function giveHerTheBow({ drag, wait }: LevelPlayer) {
  await drag('CC_nodeGongJian', 'CC_nodeGirlRole');
  await wait(3.5);
}

const takeTheBow = ({ walk, level }: LevelPlayer) =>
  walk('right', () => level.controls.isLocked('right'));

export const win: Play = async (player) => {
  await dropAppleOn(player, 'CC_nodeRole');
  await giveHerTheBow(player);
};

export const winAsAFatEgg: Play = async (player) => {
  await dropAppleOn(player, 'CC_nodeRole');
  for (let i = 0; i < 4; i++) await feed(player, 'CC_nodeGirlRole');
  await feed(player, 'CC_nodeRole');
  await player.until(() => player.sees('CC_nodeSprite'), 'he is round');
  await giveHerTheBow(player);
};

export const loseByThreeArrows: Play = async (player) => {
  await takeTheBow(player);
  for (let i = 0; i < 3; i++) await player.act();
  await player.wait(10);
};

export const strandWithTheBow: Play = async (player) => {
  await takeTheBow(player);
  await player.wait(0.5);
  await dropAppleOn(player, 'CC_nodeRole');
};

export const loseBareHeaded: Play = giveHerTheBow;

export const loseByPoison: Play = async (player) => {
  await feed(player, 'CC_nodeRole', 'duApple');
  await player.wait(1);
};
