import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOnAPlainSlope: Play = (player) => drawLine(player, [440, 36], [-344, -94]);

export const winInAValleyBesideTheBulb: Play = (player) =>
  drawLine(player, [440, 36], [0, -36], [-155, -150], [-344, -90]);
