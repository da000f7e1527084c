import type { Play } from '@/play/play';

const propUp: Play = ({ drag }) => drag('CC_nodeDoorHold', { x: -180, y: -40 });

export const win: Play = async (player) => {
  await propUp(player);
  await player.walk('right');
};

/** The ceiling waits for him. */
export const winAfterAPause: Play = async (player) => {
  await player.tap('CC_buttonStop');
  await player.wait(6);
  await player.tap('CC_buttonClose');
  await win(player);
};

/** He has read the title first. */
export const loseRunning: Play = async ({ wait, walk }) => {
  await wait(0.5);
  await walk('right');
};

export const loseJumpingForJoy: Play = async (player) => {
  await propUp(player);
  await player.wait(3);
  await player.jump();
};

/** He is safe beside the post, but the exit is buried. */
export const loseInTheCorner: Play = async ({ walk }) => {
  await walk('left');
};
