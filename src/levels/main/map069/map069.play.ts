import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function callCupid({ tap, wait }: LevelPlayer): Promise<void> {
  await tap('CC_nodeFlowerTouchArea');
  await wait(1.5);
}

async function shootFrom({ drag, tap, wait }: LevelPlayer, x: number, y: number): Promise<void> {
  await drag('CC_nodeGod', { x, y });
  await tap('CC_nodeGod');
  await wait(1.5);
}

export const win: Play = async (player) => {
  await callCupid(player);
  await shootFrom(player, 200, -40);
  await player.until(() => false, 'they walk to the door');
};

/** The gold is wasted, and so is an arrow that leaves the screen. */
export const winAfterAllElse: Play = async (player) => {
  await player.tap('CC_nodeGoldTouchArea');
  await player.wait(2.4);
  await callCupid(player);
  await shootFrom(player, 440, 100);
  await shootFrom(player, 200, -40);
  await player.until(() => false, 'they walk to the door');
};

export const loseToItsLove: Play = async (player) => {
  await callCupid(player);
  await player.tap('CC_nodeGod');
  await player.until(() => false, 'the monster comes');
};

export const loseJumping: Play = async ({ walk, leap }) => {
  await walk('right', -90);
  await leap('right');
};
