import type { Play } from '@/play/play';

export const win: Play = async ({ rub, drag, until, sees, walk }) => {
  await rub('CC_nodeFireFriction');
  await drag('CC_nodeFire', { x: 20, y: 20 });
  await until(() => sees('CC_nodeDoorEnd'), 'the door has thawed');
  await walk('right', 'CC_nodeDoorEnd');
};

/** The strokes of several touches add up. */
export const winRubbingTwice: Play = async ({ rub, drag, wait, walk }) => {
  await rub('CC_nodeFireFriction', 2);
  await rub('CC_nodeFireFriction', 2);
  await drag('CC_nodeFire', { x: 20, y: -60 });
  await wait(1.2);
  await walk('right', 'CC_nodeDoorEnd');
};

export const loseSliding: Play = ({ walk }) => walk('right');

/** Cold wood doesn't move, and no pad stops him once he slides. */
export const loseTurningBack: Play = async ({ drag, walk }) => {
  await drag({ x: -275, y: -114 }, { x: 20, y: -60 });
  await walk('right', -70);
  await walk('left');
};
