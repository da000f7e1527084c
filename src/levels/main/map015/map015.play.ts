import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, landed, tap, wait }) => {
  await walk('right', 'box');
  await tap('CC_nodeNextStage');
  await jump();
  await landed();
  await wait(0.5);
  await tap('CC_nodeNextStage');
};

export const winWithTheCursor: Play = async ({ walk, jump, landed, drag, wait }) => {
  await walk('right', 'box');
  await jump();
  await landed();
  await wait(0.5);
  await drag('CC_node1', 'CC_nodeNextStage');
};
