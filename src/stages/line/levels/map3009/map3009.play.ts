import type { Play } from '@/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithoutAPush: Play = (player) => drawHint(player);

export const loseOffTheFarSide: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [230, 10], [160, 130]);
};
