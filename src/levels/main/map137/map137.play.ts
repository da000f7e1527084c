import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

const SAFE = 'CC_nodeBaoXiangXiang';

async function enter({ act, wait, tap }: Player, code: number[]) {
  await act();
  await wait(0.6);
  for (const digit of code) await tap(`CC_node${digit}`);
  await wait(1.2);
}

async function fetchKeyAndLeave({ walk, until, sees }: Player) {
  await walk('left', 'CC_nodeKey');
  await until(() => sees('CC_nodeDoorEnd'), 'the lock is off');
  await walk('left');
}

export const win: Play = async (player) => {
  for (const i of [1, 2, 3, 4]) {
    const { x, y } = player.placeOf(`CC_nodeGuiZi${i}`);
    // By its frame, or by the yellow edge behind it.
    const grip = x + (i % 2) * 58;
    await player.drag({ x: grip, y }, { x: grip - 85, y });
  }
  await player.walk('right', SAFE);
  await enter(player, [7, 2, 9, 4]);
  await fetchKeyAndLeave(player);
};

/** Two cabinets at one place: the yellow edge belongs to the one in front. */
export const winWithACabinetBehindTheNext: Play = async (player) => {
  const { drag, placeOf } = player;
  const [first, next] = [placeOf('CC_nodeGuiZi1'), placeOf('CC_nodeGuiZi2')];
  await drag(first, next);
  await drag({ x: next.x + 58, y: next.y }, { x: next.x - 27, y: next.y });
  if (placeOf('CC_nodeGuiZi2').x > next.x - 50) throw new Error('The wrong cabinet has moved.');
  await win(player);
};

/** Set down gently it breaks nothing, and a wrong code costs nothing. */
export const winWithTheSafeInTheCorner: Play = async (player) => {
  const { drag, wait, walk, sees } = player;
  await drag(SAFE, { x: 250, y: 70 }, { x: 140, y: 60 });
  await wait(1);
  await drag(SAFE, { x: 440, y: 60 });
  await walk('right', SAFE);
  await enter(player, [7, 2, 6, 4]);
  if (sees('CC_nodeKey')) throw new Error('It opened to a digit read upside down.');
  await enter(player, [7, 2, 9, 4]);
  await fetchKeyAndLeave(player);
};

export const loseForTheKeyOnShow: Play = async ({ drag, until, sees, wait }) => {
  await drag(SAFE, { x: 250, y: 190 }, { x: -280, y: 190 });
  await until(() => sees('CC_nodeKeyFalse'), 'the jar breaks');
  await wait(6);
};
