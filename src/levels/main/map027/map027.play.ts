import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, landed, wait, until, find, touch }) => {
  await walk('right', 'box');
  await jump();
  await landed();
  await wait(0.5);
  await jump();
  const tree = find('CC_nodeTree');
  await until(() => tree.active && tree.y > -131, 'the tree has grown');
  await walk('right', 70);
  const finger = await touch({ x: 128, y: 40 });
  await finger.moveBy(0, 210, 1);
  await finger.lift();
  await walk('right');
};
