/*
 * Plays level 137 by script, twice to a win and once to a loss. Both wins type the code at the
 * safe and then share the way to the key and out of the door. Every step is awaited, because the
 * level answers to where the hero stands by then.
 */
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
    // Cabinets 1 and 3 are gripped 58 px right of their middle, still inside their half width of
    // 64; 2 and 4 are gripped in the middle.
    await player.drag({ x: grip, y }, { x: grip - 85, y });
  }
  await player.walk('right', SAFE);
  await enter(player, [7, 2, 9, 4]);
  await fetchKeyAndLeave(player);
};

/** Set down gently it breaks nothing, and a wrong code costs nothing. */
export const winWithTheSafeInTheCorner: Play = async (player) => {
  const { drag, wait, walk, sees } = player;
  await drag(SAFE, { x: 250, y: 70 }, { x: 140, y: 60 });
  await wait(1);
  await drag(SAFE, { x: 440, y: 60 });
  await walk('right', SAFE);
  await enter(player, [4, 9, 2, 7]);
  if (sees('CC_nodeKey')) throw new Error('It opened to the code read backwards.');
  // The button was hidden by the first touch, and `update` shows it again only when his nearness
  // changes. So he goes farther than 40 px from the safe and comes back.
  await walk('left', 350);
  await walk('right', SAFE);
  await enter(player, [7, 2, 9, 4]);
  await fetchKeyAndLeave(player);
};

export const loseForTheKeyOnShow: Play = async ({ drag, until, sees, wait }) => {
  // The height of 190 is the top of the room allowed to the safe, and x = -280 is where the first
  // exhibit stands, so it falls right onto the glass.
  await drag(SAFE, { x: 250, y: 190 }, { x: -280, y: 190 });
  await until(() => sees('CC_nodeKeyFalse'), 'the jar breaks');
  await wait(6);
};
