import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseTheRace: Play = (player) => drawHint(player);

/** The pit is far enough away for a second stroke. */
export const winDoorFirst: Play = async (player) => {
  await drawHint(player, 1);
  await player.wait(0.5);
  await drawHint(player);
};

/** What lies on one rim only tips into the pit, and he says so in time for a better line. */
export const winAfterAShortLine: Play = async (player) => {
  await drawLine(player, [-200, -176], [-40, -176]);
  await player.until(() => isSpeaking(player.hero), 'he has seen it sink', 1);
  await drawHint(player);
  await drawHint(player, 1);
};

/** It is around the door, and he is outside. */
export const loseInFrontOfAFence: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [188, -186], [188, -42], [328, -42], [328, -186]);
};

export const loseInThePit: Play = (player) => drawLine(player, [70, -180], [180, -180]);
