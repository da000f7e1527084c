import type { Play } from '@/play/play';

export const win: Play = async ({ until, find, drag, walk, jump, landed }) => {
  // Pushed into the corner first: all of it must stay on the screen.
  await drag('CC_nodeTip', { x: 505, y: 282 });
  await until(
    () => find('CC_nodeTip').y < find('CC_nodeStop').y + 25,
    'it stays below the edge',
    1,
  );
  await drag('CC_nodeTip', { x: -90, y: -140 });
  await drag('CC_nodeRestart', { x: 90, y: -140 });
  await drag('CC_nodeStop', { x: 250, y: -140 });
  await walk('right', -265);
  for (const goal of ['CC_nodeTip', 'CC_nodeRestart', 'CC_nodeStop', 'CC_nodeDoorEnd']) {
    await jump();
    await walk('right', goal);
    await landed();
  }
};

/** The water is too wide for one jump. */
export const lose: Play = async ({ walk, leap }) => {
  await walk('right', -270);
  await leap('right', 3);
};
