import type { Play } from '@/play/play';
import { drawHint, drawLine, drawNoMore } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseTheRace: Play = async (player) => {
  await drawHint(player);
  await drawNoMore(player);
};

/** The pit is far enough away for a second stroke. */
export const winDoorFirst: Play = async (player) => {
  await drawHint(player, 1);
  await player.wait(0.5);
  await drawHint(player);
};

/** It is around the door, and he is outside. */
export const loseInFrontOfAFence: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [188, -186], [188, -42], [328, -42], [328, -186]);
  await drawNoMore(player);
};

export const loseInThePit: Play = (player) => drawLine(player, [70, -180], [180, -180]);
