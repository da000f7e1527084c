import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function pullGhostDown({ drag, placeOf, wait }: LevelPlayer) {
  const { x, y } = placeOf('CC_nodeGhost');
  await drag('CC_nodeGhost', { x, y: y - 140 });
  await wait(1);
}

async function disguise({ drag, wait }: LevelPlayer) {
  await drag('CC_nodeGhost', 'CC_nodeRole');
  await wait(0.5);
}

async function useDoor({ tap, wait }: LevelPlayer) {
  await tap('CC_nodeDoorFalse');
  await wait(1.2);
}

async function hide(player: LevelPlayer) {
  await useDoor(player);
  await player.walk('left', () => player.level.controls.isLocked('left'));
  await player.wait(0.9);
}

async function press({ tap, placeOf, wait }: LevelPlayer, button: number) {
  await tap(placeOf(`CC_nodeBtn${button}`));
  await wait(3.3);
}

export const win: Play = async (player) => {
  await pullGhostDown(player);
  await disguise(player);
  await player.walk('left', 'CC_nodeBtn2');
  await player.walk('right');
};

export const winWithTheGhostFromAbove: Play = async (player) => {
  await pullGhostDown(player);
  await player.drag('CC_nodeGhost', { x: player.hero.x, y: 40 });
  await player.wait(0.5);
  await press(player, 2);
  await player.walk('right');
};

/** The ghost finds nobody, and once it is down he may come out. */
export const winFromBehindTheDoor: Play = async (player) => {
  await hide(player);
  await press(player, 1);
  await pullGhostDown(player);
  await useDoor(player);
  await disguise(player);
  await press(player, 2);
  await player.walk('right');
};

export const winWhereTheMouthWillBe: Play = async (player) => {
  await player.walk('right', 'CC_nodeEndBox');
  await player.wait(1);
  await press(player, 2);
};

export const loseToTheGhost: Play = (player) => press(player, 1);
export const loseToTheMonster: Play = (player) => press(player, 2);
export const loseToTheJoker: Play = (player) => press(player, 3);

export const loseComingOut: Play = async (player) => {
  await hide(player);
  await press(player, 2);
  if (player.isOver()) throw new Error('The monster has found him behind the door.');
  await useDoor(player);
  await player.wait(2);
};
