/*
 * Plays two losing strokes, one round each storey of the swing.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/**
 * Its walls end at -70, 100 short of the upper board at 30 that serves as the lid.
 */
export const loseInAShallowCup: Play = (player) =>
  drawLine(player, [-155, -70], [-155, -206], [155, -206], [155, -70]);

/** Nobody is after her. */
export const loseByHoodingHer: Play = (player) =>
  drawLine(player, [-100, 45], [-100, 150], [105, 150], [105, 45]);
