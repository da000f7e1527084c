import type { Play } from '@/play/play';

const stepOffAndOpen: Play = async ({ walk, tap, hero }) => {
  const ledge = hero.y;
  await walk('right', () => hero.y < ledge - 30);
  await tap(hero);
};

export const win: Play = async (player) => {
  const { walk, until, find } = player;
  await stepOffAndOpen(player);
  await walk('right', find('CC_nodeDoorEnd').x - 35);
  await until(() => player.hero.y < -110, 'he lands');
  await walk('right', 'CC_nodeDoorEnd');
};

/** A tap on the ledge opens nothing, and the farthest leap falls short. */
export const loseWithoutParachute: Play = async ({ tap, hold, until, jump, hero }) => {
  const ledge = hero.y;
  await tap(hero);
  await hold('right');
  await until(() => hero.y < ledge - 8, 'he has stepped off');
  await jump();
};

export const loseBesideTheIsland: Play = stepOffAndOpen;
