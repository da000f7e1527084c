import type { Play } from '@/play/play';
import { circle } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The button's rim doesn't hold it up. */
export const winWithASmallBall: Play = (player) => drawLine(player, ...circle([-290, 84], 12));

/** The button isn't the only way up. */
export const winByTheStairs: Play = (player) =>
  drawLine(player, [164, -190], [284, -12], [292, 4], [338, 11]);

/** Over the line on the ground he brushes the table, and gets to the lift all the same. */
export const winAfterBrushingTheTable: Play = async (player) => {
  await drawLine(player, [-100, -164], [23, -15]);
  await player.until(() => player.hero.x > 200, 'he is on the lift');
  await drawLine(player, [16, -20], [80, -20]);
};

export const loseWhenTheLiftLeavesEarly: Play = (player) => drawLine(player, [10, -30], [80, -30]);

export const loseOnARamp: Play = (player) => drawLine(player, [-120, -180], [130, -170], [280, 20]);
