import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const DOOR = 'CC_nodeDoorFalse';

async function lowerOpenDoor({ tap, drag }: LevelPlayer): Promise<void> {
  await tap(DOOR);
  await drag(DOOR, { x: -170, y: 30 });
}

export const win: Play = async (player) => {
  await lowerOpenDoor(player);
  await player.wait(3.2);
  await player.walk('right');
};

/** What helped in the main line gives a drop a second. */
export const winAfterTheTap: Play = async (player) => {
  const { touch, tap, wait, until, find, scene } = player;
  const low = find('CC_nodeWaterRoot').y;
  const thumb = await touch(scene.nodeTouchRight);
  await thumb.moveBy(70, 0, 0.15);
  await thumb.lift();
  await wait(0.5);
  await tap('CC_nodeWaterBegin');
  await wait(3);
  await until(() => find('CC_nodeWaterRoot').y === low, 'the pool is as empty as before', 1);
  await win(player);
};

export const loseSuckedIn: Play = async (player) => {
  await lowerOpenDoor(player);
  await player.walk('right', -310);
  await player.leap('right');
};
