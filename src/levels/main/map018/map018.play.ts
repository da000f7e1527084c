import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, drag, jump, landed }) => {
  await drag('box', { x: -205, y: 6 });
  await walk('right', 'box');
  for (let hour = 1; hour < 9; hour++) {
    await jump();
    await landed();
  }
  await walk('right');
};

/** A bare head doesn't turn the clock, which says so. */
export const winAfterButtingTheClock: Play = async (player) => {
  const { walk, jump, until, landed, find } = player;
  const clock = find('CC_nodeTimeParent');
  await walk('right', clock);
  await jump();
  await until(() => isSpeaking(clock), 'the clock protests', 1);
  await landed();
  await walk('left', -300);
  await win(player);
};
