import type { Play } from '@/play/play';

const sitItOut: Play = async ({ jump, until, find }) => {
  await jump();
  await until(() => find('CC_nodeMonster6').x > 600, 'the children are gone');
};

export const win: Play = async (player) => {
  const { drag, walk, wait } = player;
  await drag('CC_nodeBtn', { x: -250, y: 60 });
  await sitItOut(player);
  await drag('CC_nodeBtn', { x: -250, y: -200 });
  await walk('left', 'CC_nodeRedPacket');
  await wait(1);
  await walk('right');
};

/** The packet is as good a grip as the post. */
export const winPullingAtThePacket: Play = async (player) => {
  const { drag, walk, wait } = player;
  await drag('CC_nodeRedPacket', { x: -250, y: 110 });
  await sitItOut(player);
  await drag('CC_nodeRedPacket', { x: -250, y: -120 });
  await walk('left', 'CC_nodeRedPacket');
  await wait(1);
  await walk('right');
};

/** From a short post the packet goes with the children. */
export const winAfterTheTheft: Play = async (player) => {
  const { until, find, startOver } = player;
  await sitItOut(player);
  await until(() => find('CC_nodeRedPacket').x > 700, 'the packet is gone', 1);
  await startOver();
  await win(player);
};

/** He can't be there first. */
export const lose: Play = async ({ walk }) => {
  await walk('left');
};
