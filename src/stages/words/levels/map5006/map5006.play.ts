import type { Play } from '@/dev/play/play';

export const win: Play = async ({ drag }) => {
  await drag('CC_nodeWordMen1', 'CC_nodeWordMen1Target');
};

export const loseToTheMonster: Play = async ({ tap }) => {
  await tap('CC_nodeMonster');
};
