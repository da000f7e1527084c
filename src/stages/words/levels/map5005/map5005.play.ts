import type { Play } from '@/play/play';

export const win: Play = async ({ drag, tap, wait, placeOf }) => {
  await drag('CC_nodeWordJin1', 'CC_nodeWordJin1Target');
  await wait(0.4);
  // Under the lid it only spurts.
  await tap('CC_nodeWordJin1');
  await wait(1.7);
  await drag('CC_nodeWordJin2', { x: 190, y: placeOf('CC_nodeWordJin2').y });
  await tap('CC_nodeWordJin1');
  await wait(1.6);
  await drag('CC_nodeWordJin2', { x: 10, y: 135 });
  await drag('CC_nodeWordPen1', { x: 10, y: 155 });
};
