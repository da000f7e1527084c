import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const SAFE = 'CC_nodeBaoXianXiang';
const DOOR = 'CC_nodeDoorItem';

async function smashCrate({ wait, drag, until, sees }: LevelPlayer, x: number): Promise<void> {
  await wait(1.6);
  await drag('CC_nodeBox', { x, y: 120 });
  await until(() => sees(SAFE), 'the safe is out');
}

/** Over the safe, which stays where it is, and on against the door. */
async function pushDoorIn({ walk, leap, until, find, sees }: LevelPlayer): Promise<void> {
  await walk('right', -170);
  await leap('right');
  await walk('right', () => find(DOOR).x > 215);
  await until(() => sees('CC_nodeKey'), 'the door has come down on the safe');
}

export const win: Play = async (player) => {
  const { walk, leap, wait } = player;
  await smashCrate(player, 0);
  await pushDoorIn(player);
  await wait(0.6);
  await walk('left', 0);
  await wait(1.2);
  await walk('right', 170);
  await leap('right');
  await walk('right');
};

/** The open door leads back to the start. */
export const winAfterTheOpenDoor: Play = async (player) => {
  const { tap, walk, wait, hero } = player;
  await tap(DOOR);
  await walk('right', () => hero.x < -400);
  await wait(0.8);
  await tap(DOOR);
  await win(player);
};

/** A crate sweeps the door along, and even so it comes down on this side of the pit. */
export const winAfterSweepingTheDoor: Play = async (player) => {
  const { wait, walk, drag, until, find } = player;
  await wait(1.6);
  const sweep = [-40, 60, 160, 260, 360, 440].map((x) => ({ x, y: -100 }));
  await drag('CC_nodeBox', ...sweep);
  await until(() => Math.abs(find(DOOR).x) < 5, 'the door has come down from the sky');
  await wait(1);
  await walk('right', () => find(DOOR).x > 140);
  await walk('left', -270);
  await win(player);
};

/** The safe comes down on the door, and all that is left is the pit. */
export const loseCrushingTheDoor: Play = async (player) => {
  const { walk, wait, until, find, drag } = player;
  await wait(1.6);
  await drag('CC_nodeBox', { x: -200, y: -80 });
  await walk('right', () => find(DOOR).x > 215);
  await wait(2);
  await drag('CC_nodeBox', { x: -200, y: 160 }, { x: 0, y: 160 });
  await until(() => Math.round(find(DOOR).y) <= -168, 'the door is in the ground');
  await walk('right');
};
