/*
 * One drag of the blade onto its target is the whole solution.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ drag }) => {
  await drag('CC_nodeDao', 'CC_nodeTargetDao');
};
