import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function cross({ walk, jump, landed }: LevelPlayer) {
  await walk('right', -275);
  await jump();
  await walk('right', -90);
  await landed();
  await walk('right', -45);
  await jump();
  await walk('right', 150);
  await landed();
  await walk('right', 185);
  await jump();
  await walk('right');
}

/** One finger is enough: the door that is dropped first falls from higher up. */
async function slamBoth({ touch, until, wait, sees }: LevelPlayer) {
  const exit = await touch('CC_nodeDoorEnd');
  await exit.moveBy(0, 290);
  await exit.lift();
  const other = await touch('CC_nodeDoorFalse');
  await other.moveBy(0, 120, 0.2);
  await other.lift();
  await until(() => sees('CC_nodeStoneBig'), 'the big stones', 3);
  await wait(2.5);
}

export const win: Play = async (player) => {
  await slamBoth(player);
  await cross(player);
};

/** What wins in the main line. */
export const loseWithTheButtons: Play = async (player) => {
  await player.drag('CC_buttonTip', { x: -90, y: -140 });
  await cross(player);
};

export const loseOneDoorAfterTheOther: Play = async (player) => {
  for (const door of ['CC_nodeDoorEnd', 'CC_nodeDoorFalse']) {
    await player.drag(door, { x: player.find(door).x, y: 100 });
    await player.wait(1);
  }
  await player.wait(2);
  await cross(player);
};
