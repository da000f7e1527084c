import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, leap, landed }) => {
  await drag({ x: 260, y: -200 }, { x: 260, y: 15 });
  await drag({ x: -400, y: -60 }, { x: -200, y: -60 });
  await walk('right', -100);
  await leap('right');
  await landed();
  await walk('right', 230);
  await leap('right');
  await walk('right');
};

/** The water no longer follows the finger. */
export const loseByPullingTheSea: Play = async ({ drag, until, find, walk, leap }) => {
  await drag({ x: 150, y: -220 }, { x: -130, y: -220 });
  await until(() => isSpeaking(find('CC_nodeBubble')), 'the duck answers');
  await walk('right', -230);
  await leap('right', 3);
};

export const loseBySinkingTheLand: Play = async ({ drag }) => {
  await drag({ x: 260, y: -135 }, { x: 260, y: -285 });
};
