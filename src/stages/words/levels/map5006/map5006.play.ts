import type { Play } from '@/play/play';

export const win: Play = async ({ drag }) => {
  await drag('CC_nodeWordMen1', 'CC_nodeWordMen1Target');
};

export const loseToTheMonster: Play = async ({ tap }) => {
  await tap('CC_nodeMonster');
};
