/*
 * Plays two losing strokes round the hero.
 */
import type { Play } from '@/play/play';
import { circle } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderAnOpenDome: Play = (player) =>
  drawLine(player, [-80, -112], [-80, 58], [80, 58], [80, -112]);

/**
 * It reaches from -145 to 145, past the hives at -100 and 100.
 */
export const loseWithTheNeighboursInside: Play = (player) =>
  drawLine(player, ...circle([0, -50], 145));
