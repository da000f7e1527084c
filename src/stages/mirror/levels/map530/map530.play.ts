/*
 * Plays the level to its win by moving the one key from lock to lock: left to get to the step,
 * jump to climb, right to reach the exit. A second play first shows that the pads can't be dragged
 * or used while locked, then wins the same way.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ tap, drag, wait, walk, jump, landed }) => {
  const unlock = async (lock: string) => {
    // The key can't be dragged before it has landed, so its flight has to end first.
    await wait(1.5);
    await drag('CC_nodeKey', lock);
    await wait(0.6);
  };
  await tap('CC_nodeDoorEnd');
  await unlock('CC_nodeLeftLock');
  // The step's planks reach from -335 to -165, so he stands below them here.
  await walk('left', -225);
  // Pulling the key out is as good as a tap.
  await drag('CC_nodeLockTouchArea', { x: -225, y: 60 });
  await unlock('CC_nodeJumpLock');
  // Two floors: the step at 100 px above the ground, then the walkway at 200.
  for (let floor = 0; floor < 2; floor++) {
    await jump();
    await landed();
  }
  await tap('CC_nodeLockTouchArea');
  await unlock('CC_nodeRightLock');
  await walk('right');
};

/** These pads can't be carried away, and the keys are locked with them. */
export const winAfterPullingAtThePads: Play = async (player) => {
  const { drag, leap, find, hero, until } = player;
  const [heroX, padY] = [hero.x, find('CC_nodeTouchJump').y];
  await player.wait(1.1);
  await drag('CC_nodeTouchJump', { x: 145, y: -78 });
  await leap('right', 0.4);
  const isStuck = () => Math.abs(hero.x - heroX) < 1 && hero.y < -115;
  // The timeout of 0 demands that this holds at once: neither he nor the pad may have moved.
  await until(() => isStuck() && find('CC_nodeTouchJump').y === padY, 'nothing has moved', 0);
  await until(() => player.sees('speech'), 'he says why', 1);
  await win(player);
};
