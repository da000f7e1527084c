import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function spinForAGift({ jump, until, find }: LevelPlayer) {
  const gifts = find('CC_nodeItems').children.length;
  await jump();
  await until(() => find('CC_nodeItems').children.length > gifts, 'a prize');
  await until(() => find('CC_nodeWheel').angle === 0, 'it is a gift', 0);
}

export const win: Play = async (player) => {
  const { walk, jump, drag, tap, wait, find, until } = player;
  await walk('right', 'CC_nodeWheelTriggerBox');
  await spinForAGift(player);
  // What wins in the main line.
  await drag('CC_nodeWheelHand', { x: 190, y: 30 });
  await spinForAGift(player);
  await drag('CC_nodeWheelTriggerBox', { x: -260, y: 40 });
  await wait(0.4);
  await tap('CC_nodeMagnet');
  await walk('left', 'CC_nodeWheelTriggerBox');
  await jump();
  await until(() => find('CC_nodeKey').active, 'the key');
  await walk('right', 'CC_nodeKey');
  await wait(1);
  await walk('right');
};
