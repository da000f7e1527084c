import { GameHero } from '@/level/hero/GameHero';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function pull({ touch }: LevelPlayer, by: number): Promise<void> {
  const finger = await touch('CC_nodeDoorMask');
  await finger.moveBy(0, by);
  await finger.lift();
}

export const win: Play = async (player) => {
  await pull(player, -170);
  await player.wait(1);
  await pull(player, 170);
  await player.walk('right');
};

/** He waits his turn and is run over. Then he shuts the shop, and opens it only when he is at the counter. */
export const winAfterWaiting: Play = async (player) => {
  const { walk, wait, until, hero } = player;
  await walk('right', 0);
  await until(() => hero.getComponent(GameHero)!.bHelpless, 'a newcomer has run him over');
  await pull(player, -170);
  await wait(1.2);
  await walk('right', 260);
  await wait(3);
  await pull(player, 170);
};

export const losePushingIn: Play = ({ leap }) => leap('right');

/** So short a pull doesn't move the shutter. */
export const loseAfterATug: Play = async (player) => {
  await pull(player, -40);
  await player.leap('right');
};
