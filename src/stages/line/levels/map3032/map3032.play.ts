import type { Play } from '@/play/play';
import { drawLine, drawNoMore } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithAFeather: Play = async (player) => {
  await drawLine(player, [0, -40], [30, -40]);
  await drawNoMore(player);
};

export const loseWithABridge: Play = async (player) => {
  await drawLine(player, [-330, -50], [260, -30]);
  await drawNoMore(player);
};

export const loseWithALowWeight: Play = (player) => drawLine(player, [-20, 20], [100, 20]);
