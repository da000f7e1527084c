import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function bring({ walk, act, level, until, placeOf }: LevelPlayer, spot: number) {
  await until(() => !level.controls.isLocked('right'), 'she has calmed down');
  await walk('right', placeOf(`CC_nodeShopPos${spot}`).x - 30);
  await act();
  await walk('left', () => level.controls.isLocked('left'));
}

async function dragSmoke({ until, sees, drag }: LevelPlayer, to: { x: number; y: number }) {
  await until(() => sees('CC_nodeYan'), 'the beating raises smoke');
  await drag('CC_nodeYan', to);
}

export const win: Play = async (player) => {
  await bring(player, 1);
  await dragSmoke(player, player.placeOf('CC_nodeSunArea'));
  await player.wait(3);
};

/** Lollies are never enough, and the first smoke covers but half the sun. */
export const winAtTheSecondBeating: Play = async (player) => {
  const sun = player.placeOf('CC_nodeSunArea');
  await bring(player, 2);
  await bring(player, 2);
  await bring(player, 3);
  await dragSmoke(player, { x: sun.x + 130, y: sun.y });
  await player.until(() => !player.sees('CC_nodeYan'), 'the smoke clears');
  await win(player);
};
