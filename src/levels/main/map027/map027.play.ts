import type { Play } from '@/play/play';

/** He feeds the bed until the tree has grown. */
const growTree: Play = async ({ walk, jump, landed, wait, until, find }) => {
  await walk('right', 'box');
  await jump();
  await landed();
  await wait(0.5);
  await jump();
  const tree = find('CC_nodeTree');
  await until(() => tree.active && tree.y > -131, 'the tree has grown');
};

export const win: Play = async (player) => {
  const { walk, touch } = player;
  await growTree(player);
  await walk('right', 70);
  const finger = await touch({ x: 128, y: 40 });
  await finger.moveBy(0, 210, 1);
  await finger.lift();
  await walk('right');
};

/** Pulled up not quite as far as the ledge, it leaves no step to stumble over. */
export const winByAShortPull: Play = async (player) => {
  const { walk, touch } = player;
  await growTree(player);
  await walk('right', 70);
  const finger = await touch({ x: 128, y: 40 });
  await finger.moveBy(0, 155, 0.5);
  await finger.lift();
  await walk('right');
};
