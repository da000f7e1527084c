import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function sweep({ walk, act, wait, find }: LevelPlayer, piece: number) {
  await walk('right', find(`CC_nodeRubbish${piece}`).x - 60);
  await act();
  await wait(1.1);
}

/** All that lies on the way to the furball. */
async function sweepTheRoom(player: LevelPlayer) {
  await player.drag('CC_nodeSofa', { x: 160, y: -80 });
  for (const piece of [2, 1, 3]) await sweep(player, piece);
  await player.tap('CC_nodeBox');
  await player.wait(0.5);
  await sweep(player, 5);
}

/** The bucket is let go above the furball's head, from where one pours. */
export const win: Play = async (player) => {
  await sweepTheRoom(player);
  await player.drag('CC_nodeTong', { x: player.placeOf('CC_nodeRoleMonster').x, y: 100 });
  await player.wait(3);
};

/** The mud counts once, and a bucket that was dropped can be taken again. */
export const winWithTheMudMopped: Play = async (player) => {
  await sweepTheRoom(player);
  await sweep(player, 4);
  await player.drag('CC_nodeTong', 'CC_nodeBox');
  await player.until(() => player.find('CC_nodeTong').y === -100, 'the bucket stands again', 2);
  await player.drag('CC_nodeTong', 'CC_nodeRoleMonster');
  await player.wait(3);
};
