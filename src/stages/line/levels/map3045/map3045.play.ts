import type { Play } from '@/play/play';
import type { Point } from '@/stages/line/kit';
import { drawLine, waitInHope } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const lose: Play = (player) => drawLine(player, [0, 150]);

/** He rolls ashore before the bridge has bowed, and only then slowly down to it: nobody gives him up meanwhile. */
export const winAfterASlowStart: Play = async (player) => {
  const [near, far] = [-134, 225];
  const layers = [67, 65, 57, 59, 51, 49, 41, 43, 35, 33].map(
    (y, i): Point => [i % 4 === 0 || i % 4 === 3 ? near : far, y],
  );
  await drawLine(player, [-463, 0], ...layers);
  await waitInHope(player, 7);
};

/** The bridge doesn't bow to so little. */
export const loseWithASingleLine: Play = (player) => drawLine(player, [-400, 20], [140, 70]);
