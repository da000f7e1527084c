import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const BOOK = 'CC_nodeBook';

async function pastime({ act, wait }: LevelPlayer): Promise<void> {
  await act('CC_buttonSeat');
  await wait(3.6);
}

async function takeTheBookToBed(player: LevelPlayer): Promise<void> {
  const { walk, act, until, sees, touch, level } = player;
  await walk('left', 'CC_nodeRolePos2');
  await act('CC_buttonSeat');
  await until(() => sees(BOOK), 'he reads');
  const finger = await touch(BOOK);
  await finger.moveTo({ x: 100, y: -60 });
  await finger.lift();
  await until(() => !level.controls.isLocked('left'), 'he has finished');
  await walk('left', -330);
  await act('CC_buttonSeat');
}

/** Lets the next one run, and drops the book on him after his jump. */
async function dropBookOn({ act, touch, until, find }: LevelPlayer, runner: string): Promise<void> {
  await act('CC_buttonShow');
  const finger = await touch(BOOK);
  await finger.moveTo({ x: 200, y: 30 });
  await until(() => find(runner).x > 125, 'he has jumped');
  await finger.lift();
}

export const win: Play = async (player) => {
  await takeTheBookToBed(player);
  await player.act('CC_buttonShow');
  await dropBookOn(player, 'CC_nodeMonster2');
};

/** Neither the broken fence nor the wrong sheep spoils anything. */
export const winAfterMischief: Play = async (player) => {
  await takeTheBookToBed(player);
  await player.wait(1.2);
  await player.drag('CC_nodeFence', { x: -150, y: 10 });
  await dropBookOn(player, 'CC_nodeMonster1');
  await player.until(() => player.sees('CC_nodeFenceBad'), 'the fence is broken', 1);
  await dropBookOn(player, 'CC_nodeMonster2');
};

export const loseByPlaying: Play = async (player) => {
  await player.walk('left', 'CC_nodeRolePos1');
  await pastime(player);
  await pastime(player);
};

export const loseByReading: Play = async (player) => {
  await player.walk('left', 'CC_nodeRolePos2');
  await pastime(player);
  await pastime(player);
};
