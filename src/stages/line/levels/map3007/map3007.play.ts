import type { Play } from '@/play/play';
import type { LineLevel } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The ramp weighs the door down, and he gets to it over its roof. */
export const winOverTheRoof: Play = (player) =>
  drawLine(player, [-331, -185], [171, -14], [231, -29]);

/** A heavy one takes him over its roof and down behind it: he turns round. */
export const winFromBehind: Play = (player) =>
  drawLine(player, [-332, -179], [163, 54], [315, 15], [439, -14], [182, 3], [388, 36]);

export const loseTheLineToo: Play = (player) => drawLine(player, [80, -30], [380, -30]);

/** It lifts the arch off its feet. What hangs on the balloons may bring it down again, so nobody gives it up too early. */
export const loseUnderAnArch: Play = async (player) => {
  await drawLine(player, [112, -194], [92, 16], [94, 138], [223, 210], [365, 143], [372, -190]);
  await player.until(() => (player.level as LineLevel).bMissTold, 'he gives it up');
  if (player.find('CC_nodeDoorEnd').y < 280) throw new Error('The door is still in sight.');
};
