import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'Butting the sky is jumping, and nothing else.' };

export const win: Play = async ({ walk, jump, landed }) => {
  await walk('right', -40);
  for (let butt = 0; butt < 4; butt++) {
    await jump();
    await landed();
  }
  await walk('right');
};
