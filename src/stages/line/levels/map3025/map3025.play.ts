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

export const loseWithoutKnocking: Play = async (player) => {
  await eggHasLanded(player);
  await drawHint(player);
  await drawNoMore(player);
};

export const loseOverTheCliff: Play = async (player) => {
  await eggHasLanded(player);
  await drawLine(player, [-290, 110], [-210, 0]);
};
