import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function take({ tap, wait }: LevelPlayer, card: 'Bang' | 'Qiang' | 'Jia'): Promise<void> {
  await tap(`CC_nodeBtn${card}`);
  await wait(0.6);
}

async function goDownThePile({ drag, hero, wait, walk }: LevelPlayer): Promise<void> {
  await drag(hero, { x: -385, y: 60 });
  await wait(0.4);
  await walk('right');
}

export const win: Play = async (player) => {
  await player.wait(2);
  await take(player, 'Jia');
  await goDownThePile(player);
};

/** Dropped from a height he clears the street, and the cracked armor still does. */
export const winAfterAGroundPound: Play = async (player) => {
  const { until, findAll, drag, hero } = player;
  await take(player, 'Jia');
  await until(() => findAll('thief').length === 2, 'two thieves are out');
  await drag(hero, { x: -220, y: 200 });
  await until(() => findAll('thief').some(({ y }) => y > -60), 'they are thrown up', 2);
  await goDownThePile(player);
};

/** While the game is paused nobody steals anything. */
export const winAfterAPause: Play = async (player) => {
  const { until, sees, tap, wait } = player;
  await take(player, 'Jia');
  await until(() => sees('thief'), 'the first thief');
  await tap('CC_buttonStop');
  await wait(8);
  await tap('CC_buttonClose');
  await wait(0.5);
  await goDownThePile(player);
};

export const loseWithoutArmor: Play = goDownThePile;

export const loseInArmorOnFoot: Play = async (player) => {
  await take(player, 'Jia');
  await player.walk('right', 100);
};

/** The stick breaks at its third blow, and the gun is too slow in the end. */
export const loseFighting: Play = async (player) => {
  const { until, sees, tap, wait, isOver } = player;
  await take(player, 'Bang');
  await until(() => sees('thief'), 'the first thief');
  while (sees('CC_buttonJiDa')) {
    await tap('CC_buttonJiDa');
    await wait(0.85);
  }
  await take(player, 'Qiang');
  while (sees('CC_buttonSheJi') && !isOver()) {
    await tap('CC_buttonSheJi');
    await wait(0.45);
  }
};
