import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseInTheSecondPipe: Play = (player) => drawLine(player, [-384, 74], [-270, 52]);

/** It bends round the pipes' mouths, and holds him fast. */
export const loseOnALineThatHugsThePipes: Play = (player) =>
  drawLine(
    player,
    [-382, 48],
    [-347, 45],
    [-307, 30],
    [-247, 20],
    [-212, 8],
    [-172, -3],
    [-132, -6],
    [-82, -34],
  );
