import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'There is no trick: he has earned it.' };

export const win: Play = async ({ walk }) => {
  await walk('right');
};

export const winByTapping: Play = async ({ tap }) => {
  await tap('CC_nodeStageChange');
};
