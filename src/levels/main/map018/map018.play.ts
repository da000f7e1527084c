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
