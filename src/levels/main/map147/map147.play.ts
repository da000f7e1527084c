import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const RAISED_END = -100;

async function hop({ jump, landed, wait }: LevelPlayer) {
  await jump();
  await landed();
  await wait(0.4);
}

async function climbDesk(player: LevelPlayer) {
  await player.walk('right', -300);
  await hop(player);
}

async function dropDoor({ drag, wait }: LevelPlayer, y = 190) {
  await drag('CC_nodeDoor', { x: 0, y: 190 }, { x: RAISED_END, y });
  await wait(3.8);
}

async function eat({ walk, act, until, sees, wait }: LevelPlayer) {
  await walk('right', -380);
  await act();
  await until(() => sees('CC_nodeSprite'), 'he is round');
  await wait(0.5);
}

export const win: Play = async (player) => {
  await climbDesk(player);
  await hop(player);
  await dropDoor(player);
};

export const winAfterAGentleDrop: Play = async (player) => {
  await climbDesk(player);
  await hop(player);
  await dropDoor(player, 60);
  if (player.isOver()) throw new Error('A door that is set down has launched him.');
  await dropDoor(player);
};

/** The table holds no door while he is on the ground, and she says so. */
export const winAfterLoadingTheEmptyTable: Play = async (player) => {
  const { drag, until, find, wait } = player;
  await wait(4);
  await drag('CC_nodeDoor', { x: RAISED_END, y: 100 });
  await until(() => isSpeaking(find('CC_nodeGirl')), 'she jeers', 2);
  await win(player);
};

/** Dropped beside him the door only breaks the table, and from then on nothing gives him new hope. */
export const strandWithTheBrokenTable: Play = async (player) => {
  const { drag, hero, wait, find } = player;
  await climbDesk(player);
  await drag('CC_nodeDoor', { x: 0, y: 190 }, { x: hero.x + 40, y: 215 });
  await wait(5);
  await hop(player);
  await dropDoor(player);
  if (isSpeaking(find('CC_nodeGirl'))) throw new Error('She still tells him how to go on.');
};

export const loseOnTheLevelDesk: Play = async (player) => {
  await climbDesk(player);
  await dropDoor(player);
};

/** It still leans from his last visit, but he hasn't jumped on it since. */
export const loseOnTheLeaningDesk: Play = async (player) => {
  await climbDesk(player);
  await hop(player);
  await player.walk('left', -400);
  await climbDesk(player);
  await dropDoor(player);
};

export const loseByTheSpring: Play = ({ walk }) => walk('right');

export const loseRollingRight: Play = async (player) => {
  await eat(player);
  await player.walk('right');
};

export const loseRollingLeft: Play = async (player) => {
  await eat(player);
  await player.walk('left');
};
