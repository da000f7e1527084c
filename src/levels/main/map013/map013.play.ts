import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function pauseTheWorld({ tap, wait, find }: LevelPlayer): Promise<void> {
  await tap('CC_buttonStop');
  await wait(1);
  await tap(find('vGamePauseDialog').find('CC_buttonClose')!);
  await wait(1);
}

export const win: Play = async (player) => {
  await player.walk('right', 300);
  await player.tap('CC_nodeDoorEnd');
  await player.wait(0.5);
  await player.walk('right', 500);
  await pauseTheWorld(player);
  await player.walk('right');
};

/** The door jumps along, and stays up there. */
export const winAfterPausingInTheAir: Play = async (player) => {
  await player.walk('right', 300);
  await player.jump();
  await player.wait(0.4);
  await pauseTheWorld(player);
  await player.walk('right', 420);
  await player.leap('right');
};
