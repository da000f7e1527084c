import type { Play, Terms } from '@/play/play';
import { FINISH } from './SportsCamera';

export const terms: Terms = {
  leavesTheScreen: 'The camera shows the finish before he starts, and again before he lands.',
};

export const win: Play = async ({ drag, jump, until, level }) => {
  await drag('CC_nodeDianZi', 'CC_nodeCrater');
  await until(() => level.getCameraNode().x === 0, 'the camera is at the ramp');
  await jump();
  await until(() => false, 'the scores');
};

/** Who has missed the opening gets another look at the finish. */
export const winAtTheSecondLook: Play = async (player) => {
  const camera = player.level.getCameraNode();
  await player.until(() => camera.x === 0, 'the camera is at the ramp');
  await player.until(() => camera.x === FINISH, 'it is back at the finish');
  await win(player);
};

/** There is just time for it while he is in the air, too. */
export const winAtTheLastMoment: Play = async ({ leap, drag, until, level, hero }) => {
  await leap('left', 0.2);
  await until(() => hero.x > 1700 && level.getCameraNode().y === 0, 'the finish is in sight');
  await drag('CC_nodeDianZi', 'CC_nodeCrater');
  await until(() => false, 'the scores');
};

/** A mat that comes after him doesn't count. */
export const loseInTheSnow: Play = async ({ jump, drag, until, sees }) => {
  await jump();
  await until(() => sees('CC_nodeXueDiSpine'), 'he is down');
  await drag('CC_nodeDianZi', 'CC_nodeCrater');
  await until(() => false, 'the scores');
};
