/*
 * Knocks three times only after he has landed. The exit starts inactive, so the last walk waits
 * for it.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, tap, wait, landed, find, until }) => {
  await walk('right', 205);
  await wait(0.5);
  await landed();
  for (let knock = 0; knock < 3; knock++) await tap('CC_nodeDoorKnock', 0);
  await until(() => find('CC_nodeDoorEnd').active, 'the door opens');
  await walk('right');
};
