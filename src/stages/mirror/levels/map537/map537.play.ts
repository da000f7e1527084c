import type { Play } from '@/play/play';

const lureThief: Play = async ({ walk, hold, jump, until, find, wait }) => {
  await walk('right', -215);
  await hold('right');
  await jump();
  await walk('right', -60);
  await until(() => find('CC_nodeMonster').x < 210, 'the thief has come');
  await wait(0.5);
};

const suckThroughPipe: Play = async ({ drag, tap }) => {
  await drag('CC_nodeGZ', { x: -400, y: -65 });
  await tap('CC_nodeDoorFalse');
};

export const win: Play = async (player) => {
  await lureThief(player);
  await suckThroughPipe(player);
  await player.wait(0.7);
  await player.walk('right', 240);
  await player.until(() => player.sees('CC_nodeDoorEnd'), 'the key has opened the exit', 3);
  await player.walk('right');
};

/** The hose is let go just short of the door first, and has to be pulled on. */
export const winAfterLosingTheKey: Play = async (player) => {
  await player.drag('CC_nodeGZ', { x: -310, y: -65 });
  await suckThroughPipe(player);
  await player.until(() => !player.sees('CC_nodeKey'), 'the key is sucked away', 1);
  await player.startOver();
  await win(player);
};

/** What won in the main line: the door is held, and the hero drops on him. */
export const loseByHoldingTheDoor: Play = async (player) => {
  await lureThief(player);
  await player.touch('CC_nodeTouchRight');
  await player.walk('right', 180);
};

export const loseIntoTheDoor: Play = async ({ tap, walk }) => {
  await tap('CC_nodeDoorFalse');
  await walk('left');
};
