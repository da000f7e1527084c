import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, jump, landed, leap, wait, placeOf }) => {
  const { x } = placeOf('CC_nodeLv');
  await drag('CC_nodeLv', { x, y: -130 });
  await walk('left', x + 30);
  await jump();
  await landed();
  await drag('CC_nodeLv', { x, y: 200 });
  await walk('right', x + 20);
  await leap('right', x < -480 ? 1.4 : 0.9);
  await landed();
  await wait(0.1);
  await walk('right', -170);
  await leap('right');
  await walk('right', 130);
  await leap('right');
  await walk('right');
};

/** However far it is pulled up, a finger gets hold of it again. */
export const winAfterPullingItUp: Play = async (player) => {
  for (const y of [40, 20])
    await player.drag('CC_nodeLv', { x: player.placeOf('CC_nodeLv').x, y: 240 + y });
  await win(player);
};

/** What helped the last time. */
export const loseInThePit: Play = async ({ walk }) => {
  await walk('right');
};
