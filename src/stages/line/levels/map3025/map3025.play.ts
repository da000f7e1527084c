import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';
import { drawHint, drawLine, drawNoMore } from '@/stages/line/line.play';

const eggHasLanded: Play = ({ wait }) => wait(2.5);

const knockThrice: Play = async ({ tap }) => {
  for (let i = 0; i < 3; i++) await tap('CC_nodeDoorKnock');
};

export const win: Play = async (player) => {
  await eggHasLanded(player);
  await knockThrice(player);
  await drawHint(player);
};

export const winKnockingLate: Play = async (player) => {
  await eggHasLanded(player);
  await drawHint(player);
  await player.until(() => player.hero.x > 300, 'the egg is at the door');
  await knockThrice(player);
};

/** Nobody is hurried at the door. */
export const winAfterLongThought: Play = async (player) => {
  await eggHasLanded(player);
  await drawHint(player);
  await player.wait(25);
  await knockThrice(player);
};

export const loseWithoutKnocking: Play = async (player) => {
  await eggHasLanded(player);
  await drawHint(player);
  await drawNoMore(player);
};

/** His own stroke lies between him and the open door, and he says so. */
export const loseBehindAStroke: Play = async (player) => {
  await eggHasLanded(player);
  await drawLine(player, [230, -60], [300, -60], [300, -205], [310, -60], [310, -205]);
  await player.wait(1.5);
  await drawHint(player);
  await player.wait(5);
  await knockThrice(player);
  await player.until(() => isSpeaking(player.hero), 'he says what is in the way', 4);
  await drawNoMore(player);
};

export const loseOverTheCliff: Play = async (player) => {
  await eggHasLanded(player);
  await drawLine(player, [-290, 110], [-210, 0]);
};
