import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const WATER_Y = -140;

const launch = ({ drag }: LevelPlayer, x: number) =>
  drag('CC_nodeRing', { x: -200, y: -40 }, { x, y: -100 }, { x, y: WATER_Y });

export const win: Play = async (player) => {
  const { tap, drag, walk, wait, until, find } = player;
  const door = find('CC_nodeDoorEnd');
  await launch(player, 235);
  await tap('balloon');
  await until(() => door.x < 215, 'the door bounces');
  await drag('CC_nodeRing', { x: 0, y: WATER_Y });
  await until(() => door.x < -170 && door.y < -110, 'the door is ashore');
  await wait(0.3);
  await walk('right');
};

/** The pushes of old move nothing, and the leap falls short. */
export const loseByPushingAndLeaping: Play = async ({ walk, tap, leap, until, find }) => {
  await walk('right', -180);
  for (let push = 0; push < 3; push++) await tap('CC_nodeDoorEnd');
  await until(() => isSpeaking(find('CC_nodeBubble')), 'the door refuses');
  await leap('right', 2);
};

export const loseTheDoor: Play = async ({ tap }) => {
  await tap('balloon');
};

export const loseThroughTheRing: Play = async (player) => {
  await launch(player, 50);
  await player.walk('right', -180);
  await player.leap('right');
};
