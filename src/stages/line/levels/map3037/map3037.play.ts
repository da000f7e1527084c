import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';
import { circle, type LineLevel } from '@/stages/line/kit';
import { toVec } from '@/stages/line/kit/points';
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

/** He comes to rest on the line, and isn't waited for until the time is up. */
export const loseInADip: Play = async (player) => {
  await drawLine(player, [-380, 95], [128, -134], [138, -12]);
  await hearOfLoss(player, 18);
};

/** He isn't given up while a stroke is drawn that may get him out. */
export const loseByALateStroke: Play = async (player) => {
  await drawLine(player, [-330, 0], [-250, -100], [-100, -110], [10, -10], [150, -110]);
  const level = player.level as LineLevel;
  await player.wait(11);
  if (level.secondsLost > 0) throw new Error('He has been given up before.');
  await player.draw([toVec([250, 180]), toVec([450, 180])], 50);
  if (level.secondsLost > 0) throw new Error('He has been given up meanwhile.');
  await hearOfLoss(player, 10);
};

/** He lies on the line itself, and isn't asked for another one until the time is up. */
export const loseInARing: Play = async (player) => {
  await drawLine(player, ...circle([-200, 90], 120));
  await hearOfLoss(player, 30);
};
