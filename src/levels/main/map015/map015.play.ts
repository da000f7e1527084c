import type { Play } from '@/dev/play/play';

export const win: Play = async ({ walk, jump, landed, tap, wait }) => {
  await walk('right', 'box');
  await tap('CC_nodeNextStage');
  await jump();
  await landed();
  await wait(0.5);
  await tap('CC_nodeNextStage');
};
