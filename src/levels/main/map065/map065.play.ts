import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { leavesTheScreen: 'The view can be pulled away from him.' };

async function putOutTheFire({ touch, tap }: LevelPlayer): Promise<void> {
  const finger = await touch({ x: -20, y: -200 });
  await finger.moveBy(0, 340);
  await finger.lift();
  await tap('CC_nodeFireTouch');
}

export const win: Play = async (player) => {
  await putOutTheFire(player);
  await player.until(() => player.level.getCameraNode().y === 0, 'the view is back in the room', 3);
  await player.walk('right');
};

/** He is red already, and cools down. */
export const winWhenHot: Play = async (player) => {
  await player.walk('right', -200);
  await putOutTheFire(player);
  await player.walk('right');
};

export const loseCooked: Play = ({ walk }) => walk('right');
