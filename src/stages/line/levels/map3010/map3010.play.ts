import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';
import type { LineLevel } from '@/stages/line/kit';
import { drawLine, drawNoMore } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** Pushed the other way, the egg rolls over the island and falls from its far end. */
export const winTheLongWay: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47], [228, -190]);
};

/** Nor does it fall as far as the shore. */
export const loseByAMerePush: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47]);
  await drawNoMore(player);
};

/** With the egg on it, it rocks to and fro on the reef for ever: the door doesn't wait until that is over. */
export const loseByAShortHook: Play = async (player) => {
  const isAsked = () => isSpeaking(player.find('CC_nodeDoorEnd'));
  await drawLine(player, [-206, 125], [-260, 180], [-429, 65], [-305, -130], [-110, -149]);
  await player.until(isAsked, 'the door asks for another stroke', 12);
  await player.until(() => !isAsked(), 'it has said so');
  await drawLine(player, [100, 100], [130, 100]);
  await player.until(isAsked, 'it asks again', 12);
  await drawNoMore(player);
};

/** Whoever has built the slide may take his time to find the push. */
export const winAfterLongThought: Play = async (player) => {
  await drawLine(player, [-400, -120], [-200, -140], [250, -166]);
  await player.wait(20);
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47]);
};

/** The slide rests on the reef, as it should: whoever has pushed too weakly gets time to push again. */
export const loseByAWeakPush: Play = async (player) => {
  await drawLine(player, [-400, -120], [-200, -140], [250, -166]);
  await drawLine(player, [-167, 122], [-312, 118], [-312, 88]);
  await player.wait(10);
  if ((player.level as LineLevel).secondsLost > 0) throw new Error('He has been given up.');
  await drawNoMore(player);
};
