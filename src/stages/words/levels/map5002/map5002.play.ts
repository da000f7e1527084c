import type { Play } from '@/dev/play/play';

export const win: Play = async ({ drag }) => {
  await drag('CC_nodeDao', 'CC_nodeTargetDao');
};
