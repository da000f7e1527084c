import type { Play } from '@/play/play';

export const win: Play = async ({ drag, wait, placeOf }) => {
  const { x, y } = placeOf('CC_nodeWordGang2');
  await drag('CC_nodeWordGang1', { x: 300, y: -190 });
  await drag('CC_nodeWordKou4', { x, y });
  await drag('CC_nodeWordKou1', { x, y: y + 100 });
  await drag('CC_nodeWordZhuang1', { x, y: placeOf('CC_nodeWordKou1').y + 52 });
  await wait(0.5);
  await drag('CC_nodeWordGao', 'CC_nodeWordGaoTarget');
};
