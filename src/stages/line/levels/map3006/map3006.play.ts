import type { Play } from '@/play/play';
import type { LineLevel } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBelowARoofWithoutARim: Play = (player) => drawLine(player, [-400, 50], [170, -30]);

/** It is no plough for the boxes. */
export const loseBehindAPole: Play = (player) =>
  drawLine(player, [-217, -192], [-212, -62], [-207, 48]);

/** The load rolls off behind him and catches up with him at the door, and the driver says so. */
export const loseOnTheLastSteps: Play = async (player) => {
  const level = player.level as LineLevel;
  await drawLine(player, [-341, 54], [-73, -38], [196, -20]);
  await player.until(() => level._bDead, 'he is hit');
  await player.wait(0.5);
  if (!level.bMissTold) throw new Error('Nobody has told him why.');
};
