import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';
import { circle, type LineLevel } from '@/stages/line/kit';
import { drawDot, drawLine, hearOfLoss } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOffAnOpenSlope: Play = (player) => drawLine(player, [150, -80], [-380, 60]);

/** Nothing gets him up again who has stopped bouncing, and shortly before that nobody asks for another stroke. */
export const loseWornOut: Play = async (player) => {
  await drawDot(player);
  await player.wait(10);
  const level = player.level as LineLevel;
  await player.until(() => isSpeaking(level.find('CC_nodeFan')!), 'word of him', 20);
  if (level.secondsLost === 0) throw new Error('Another stroke is asked for in vain.');
};

/** He comes to rest on the line, asks for another one, and isn't waited for until the time is up. */
export const loseInADip: Play = async (player) => {
  await drawLine(player, [-330, 0], [-250, -100], [-100, -110], [10, -10], [150, -110]);
  await hearOfLoss(player, 40);
};

/** He lies on the line itself, and isn't asked for another one until the time is up. */
export const loseInARing: Play = async (player) => {
  await drawLine(player, ...circle([-200, 90], 120));
  await hearOfLoss(player, 30);
};
