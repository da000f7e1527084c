import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, drag, find, until, wait }) => {
  await walk('right', 'CC_nodeWheelTriggerBox');
  await jump();
  await until(() => find('CC_nodeItems').children.length === 1, 'a gift');
  await wait(1);
  await drag('CC_nodeWheelHand', { x: 150, y: 30 });
  await jump();
  await until(() => find('CC_nodeKey').active, 'the key');
  await walk('right');
};
