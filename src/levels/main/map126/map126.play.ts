import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';
import { Score } from './Score';

export const terms: Terms = { chance: 'The arrows are drawn anew.' };

const dueKey = ({ find }: LevelPlayer) => find('CC_nodeYinFu').getComponent(Score)!.due;

async function take({ walk, wait, tap }: LevelPlayer, instrument: string) {
  await walk('right', -190);
  await wait(0.7);
  await tap(`CC_nodeBtn${instrument}`);
  await wait(1.3);
}

async function strike(player: LevelPlayer, key = dueKey(player)) {
  await player.hold(key);
  await player.wait(0.1);
  await player.letGo(key);
}

async function dropNote(player: LevelPlayer, y: number, age = 0.45) {
  await strike(player);
  await player.wait(age);
  await player.drag(player.findAll('nodeYFSpine').at(-1)!, { x: 100, y }, { x: 250, y });
  await player.wait(1.5);
}

export const win: Play = async (player) => {
  await take(player, 'Guitar');
  await dropNote(player, 220);
};

/** The finger is on the note before it can be caught, and stays there. */
export const winByWaitingForIt: Play = async (player) => {
  await take(player, 'Guitar');
  await dropNote(player, 220, 0.15);
};

/** A whole row only brings the next, and a note from low down doesn't hurt. */
export const winAfterAWholeRow: Play = async (player) => {
  await take(player, 'Erhu');
  for (let i = 0; i < 8; i++) await strike(player);
  await player.wait(2);
  await dropNote(player, 60);
  if (player.isOver()) throw new Error('She was moved too soon.');
  await dropNote(player, 220);
};

export const loseByAWrongKey: Play = async (player) => {
  await take(player, 'Qin');
  await strike(player, dueKey(player) === 'left' ? 'right' : 'left');
  await player.wait(3);
};
