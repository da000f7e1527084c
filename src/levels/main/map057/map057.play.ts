import type { Play } from '@/play/play';

const sitItOut: Play = async ({ jump, until, find }) => {
  await jump();
  await until(() => find('CC_nodeMonster6').x > 600, 'the children are gone');
};

/** Pulls the packet up there, and down again when the children are gone. */
const winPullingAt =
  (grip: string, up: number, down: number): Play =>
  async (player) => {
    const { drag, walk, wait } = player;
    await drag(grip, { x: -250, y: up });
    await sitItOut(player);
    await drag(grip, { x: -250, y: down });
    await walk('left', 'CC_nodeRedPacket');
    await wait(1);
    await walk('right');
  };

export const win = winPullingAt('CC_nodeBtn', 60, -200);

/** The packet is as good a grip as the post. */
export const winPullingAtThePacket = winPullingAt('CC_nodeRedPacket', 110, -120);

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
