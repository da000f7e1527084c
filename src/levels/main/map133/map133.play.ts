import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

const PLUG = 'CC_nodeChaTou';

async function actAt({ walk, act, wait, hero, find }: Player, place: string, seconds: number) {
  await walk(find(place).x > hero.x ? 'right' : 'left', place);
  await act();
  await wait(seconds);
}

async function awaitPowerCut({ until, sees, wait }: Player) {
  await until(() => sees('nodeWeiBoLuOn'), 'it heats', 1);
  await until(() => !sees('nodeWeiBoLuOn'), 'the monster kicks the plug out', 5);
  await wait(0.3);
}

export const win: Play = async (player) => {
  await player.drag(PLUG, 'CC_nodeStop');
  await player.wait(0.5);
  await actAt(player, 'CC_nodeCanZhuo', 2);
  await actAt(player, 'CC_nodeWeiBoLu', 13);
};

/** A campfire is no stove, and the wall socket is no better the second time. */
export const winAfterTwoPowerCuts: Play = async (player) => {
  const { rub, until, sees, drag, wait } = player;
  await actAt(player, 'CC_nodeFurniture', 1.8);
  await rub('CC_nodeCampfire', 4);
  await until(() => sees('CC_nodeLine1'), 'the computer smokes', 3);
  await actAt(player, 'CC_nodeCanZhuo', 2);
  await actAt(player, 'CC_nodeWeiBoLu', 0);
  await awaitPowerCut(player);
  await drag(PLUG, 'CC_nodeChaZuo');
  await awaitPowerCut(player);
  await drag(PLUG, 'CC_nodeStop');
  await wait(13);
};
