import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function dropAppleOn({ drag, placeOf, wait }: LevelPlayer, who: string) {
  await drag('apple', { x: placeOf(who).x, y: 90 });
  await wait(1.3);
}

async function feed({ drag, find, wait }: LevelPlayer, who: string, apple = 'apple') {
  await drag(find('CC_nodeApples').getChildByName(apple)!, who);
  await wait(1.6);
}

async function giveHerTheBow({ drag, wait }: LevelPlayer) {
  await drag('CC_nodeGongJian', 'CC_nodeGirlRole');
  await wait(3.5);
}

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

export const loseByThreeArrows: Play = async ({ walk, level, act, wait }) => {
  await walk('right', () => level.controls.isLocked('right'));
  for (let i = 0; i < 3; i++) await act();
  await wait(10);
};

export const loseBareHeaded: Play = giveHerTheBow;

export const loseByPoison: Play = async (player) => {
  await feed(player, 'CC_nodeRole', 'duApple');
  await player.wait(1);
};
