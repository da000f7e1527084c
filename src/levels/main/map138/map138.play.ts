import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function bring({ walk, act, level, find, wait }: LevelPlayer, spot: number): Promise<void> {
  await walk(
    'right',
    level.convertToNodeSpaceAR(find(`CC_nodeShopPos${spot}`).worldPosition).x - 35,
  );
  await act();
  await walk('left', 20);
  await wait(1.5);
}

export const win: Play = async (player) => {
  await bring(player, 31);
  await player.wait(2);
};

/** The melon, whose owner comes for revenge, two pans and a diamond: the knife stands them all. */
export const winAfterTheHardThings: Play = async (player) => {
  await player.walk('right', -60);
  await player.tap('CC_nodeXiGua');
  await player.until(() => player.sees('core'), 'the melon boss has burst');
  await player.wait(1.5);
  for (const spot of [21, 21, 32]) await bring(player, spot);
  await win(player);
};
