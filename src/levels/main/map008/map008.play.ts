import type { Play } from '@/dev/play/play';

export const win: Play = async ({ walk, jump, landed, tap, drag, wait, until, find }) => {
  await walk('right', 'box');
  for (let bump = 0; bump < 3; bump++) {
    await jump();
    await landed();
    await wait(0.3);
  }
  await wait(2);
  await drag('CC_node3', { x: 133, y: -40 });
  await tap('CC_node3');
  const door = find('CC_nodeDoorEnd');
  await until(() => door.active && door.y > -121, 'the door has grown');
  await walk('left', 'CC_nodeDoorEnd');
};
