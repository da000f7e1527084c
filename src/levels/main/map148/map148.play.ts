import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const SOFT = 'CC_nodeLiuLianLeft';
const SPIKY = 'CC_nodeLiuLianRight';

/** He goes there, presses the button and waits until that is done. */
async function actAt(
  { walk, act, wait, hero, placeOf }: LevelPlayer,
  where: string | number,
  short = 20,
) {
  const x = typeof where === 'number' ? where : placeOf(where).x;
  if (hero.x < x - short) await walk('right', x - short);
  else if (hero.x > x + short) await walk('left', x + short);
  await act();
  await wait(1.3);
}

async function watchTheMoon(player: LevelPlayer, served: string, laid: string) {
  await actAt(player, 'CC_nodeDaoZi');
  await actAt(player, 'CC_nodeLiuLian');
  await actAt(player, laid, 30);
  await actAt(player, player.placeOf('shadow').x - 30);
  await actAt(player, served, 30);
  await actAt(player, 'CC_nodeChair2');
  await actAt(player, 'CC_nodeChair1');
  await player.wait(1);
  await player.drag('CC_nodeDaoZi', { x: player.placeOf('shadow').x, y: 240 });
  await player.wait(9);
}

export const win: Play = (player) => watchTheMoon(player, SOFT, SPIKY);

export const loseWithTheSoftHalf: Play = async (player) => {
  await actAt(player, 'CC_nodeBingQiLin');
  await player.wait(0.4);
  await watchTheMoon(player, SPIKY, SOFT);
};

export const loseByTheWholeDurian: Play = async (player) => {
  await actAt(player, 'CC_nodeLiuLian');
  await actAt(player, 'CC_nodeChair2');
  await player.wait(1);
};
