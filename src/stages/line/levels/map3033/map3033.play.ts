import type { Play } from '@/play/play';
import type { LineLevel, Point } from '@/stages/line/kit';
import { drawHint, drawLine, lose as drawNothing, hearOfLoss } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

/** Seconds that he gets for another stroke. */
const SECOND_THOUGHT = 30;

export const lose: Play = async (player) => {
  await drawNothing(player);
  await player.wait(SECOND_THOUGHT);
};

const SLAB = [0, 14, 28].flatMap((dy): Point[] => [
  [-370, 20 + dy],
  [-230, 20 + dy],
]);

/** As heavy as a box, though it lies flat. */
export const winWithAScribble: Play = (player) => drawLine(player, ...SLAB);

/** The line alone is too light. The box on it comes late, but not too late. */
export const winWithASecondThought: Play = async (player) => {
  await drawLine(player, [-390, -40], [-210, -40]);
  await player.wait(6);
  await drawLine(player, [-330, 20], [-270, 20], [-270, 80], [-330, 80], [-330, 20]);
};

export const loseWithAMereLine: Play = async (player) => {
  await drawLine(player, [-370, 20], [-230, 20]);
  await player.wait(SECOND_THOUGHT);
};

/** Asked for another stroke he needn't hurry. */
export const winWithTimeToThink: Play = async (player) => {
  await drawLine(player, [-10, 150], [10, 150]);
  await player.wait(13);
  await drawLine(player, ...SLAB);
};

export const loseWithBothStoppedUp: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [90, 70], [190, 70], [190, 100]);
};

export const loseWithOneLineForBoth: Play = (player) => drawLine(player, [-400, 20], [215, 20]);

/** It is no weight yet while it still falls, as the springs begin again. */
export const loseOnAStubInTheAir: Play = async (player) => {
  await player.wait(4.1);
  await drawLine(player, [-326, -12], [-296, -12]);
  await player.wait(SECOND_THOUGHT);
};

/** What lay on his own board has slid off: nobody sends him to the restart button any more. */
export const loseWithTheBoardFreeAgain: Play = async (player) => {
  await player.wait(8);
  await drawLine(player, [-114, -142], [177, -125]);
  await hearOfLoss(player, 5);
  await drawLine(player, [-370, 20], [-230, 20]);
  await player.until(() => (player.level as LineLevel).secondsLost === 0, 'he may go on', 10);
  await player.wait(SECOND_THOUGHT);
};
