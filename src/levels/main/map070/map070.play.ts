import type { Play } from '@/play/play';

export const win: Play = async ({ wait, tap, until }) => {
  await wait(2);
  await tap('CC_nodeRoleGirl');
  await until(() => false, 'they leave together');
};

export const winByPullingOffTheDisguise: Play = async ({ wait, drag, until }) => {
  await wait(2);
  await drag('CC_nodeRoleGirl', { x: 250, y: 60 });
  await until(() => false, 'they leave together');
};

/** Neither the host on her way out nor a curtain in the dark takes a tap. */
export const loseToNumberTwo: Play = async ({ until, sees, tap, wait, find }) => {
  await tap('CC_nodeLianZi1');
  await until(() => find('CC_nodeRoleGirl').x > 320, 'the host leaves');
  await tap('CC_nodeRoleGirl');
  await until(() => sees('CC_nodeMonsterGray3'), 'all three are lit');
  await wait(0.5);
  await tap('CC_nodeLianZi2');
  await until(() => false, 'she runs him over');
};

/** The door won't take him alone, and she finds him on that side as well. */
export const loseAtTheDoor: Play = async ({ walk, until, sees, tap }) => {
  await walk('right', 'CC_nodeDoorEnd');
  await until(() => sees('CC_nodeMonsterGray3'), 'all three are lit');
  await tap('CC_nodeLianZi1');
  await until(() => false, 'she runs him over');
};

/** Once the host has left there is nobody to find. */
export const strandInTheDark: Play = async ({ until, sees, wait }) => {
  await until(() => sees('CC_nodeMonsterGray3'), 'all three are lit');
  await wait(10);
};
