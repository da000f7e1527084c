/*
 * Plays the level to its win; 土 goes first, because 墨 can be dragged only once it has appeared.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, until, sees }) => {
  await drag('CC_nodeWordTu', 'CC_nodeTargetTu');
  await until(() => sees('CC_nodeWordMo'), '黑 and 土 have become 墨');
  await drag('CC_nodeWordMo', 'CC_nodeTargetMo');
  await drag('CC_nodeWordShi', { x: -350, y: -170 });
  await drag('CC_nodeWordZe', { x: 250, y: -80 });
};
