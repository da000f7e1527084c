import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithOnlyABridge: Play = (player) => drawLine(player, [70, -176], [360, -176]);

/** He gets the key, but falls into the river before it has opened the lock. */
export const loseWithTheKey: Play = async (player) => {
  await drawLine(player, [-112, -12], [-112, -192]);
  await player.until(() => player.hero.y < -230, 'he falls');
  await player.wait(0.7);
  if (player.find('CC_nodeDoorEnd').active) throw new Error('The door opens to nobody.');
};
