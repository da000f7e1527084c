import type { Play } from '@/play/play';

const pullAndJolt =
  (...nails: string[]): Play =>
  async ({ tap, drag, wait }) => {
    for (const nail of nails) await tap(`CC_nodeNail${nail}`);
    await drag('CC_nodeWeight', { x: 0, y: 110 });
    await wait(2);
  };

export const win: Play = async (player) => {
  const { until, find, walk } = player;
  await pullAndJolt('Top', 'Left', 'Right')(player);
  await until(() => Math.abs((find('CC_nodeFu').angle % 360) - 180) < 15, 'it is upside down', 1);
  await walk('right');
};

/** The boxes hold only junk, and from a nail at its side the sign opens no door. */
export const winAfterWrongTries: Play = async (player) => {
  const { walk, jump, until, find, startOver } = player;
  await walk('right', -195);
  await jump();
  await until(() => find('CC_nodeBoxItems').children.length === 2, 'both boxes break', 1);
  await pullAndJolt('Top', 'Bottom', 'Right')(player);
  await until(() => !find('CC_nodeDoorEnd').active, 'the door stays shut', 1);
  await startOver();
  await win(player);
};
