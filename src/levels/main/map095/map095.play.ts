import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const BEANIE = 'CC_nodeHang1';

async function pullOff({ touch, wait }: LevelPlayer, hat: string): Promise<void> {
  await wait(0.6);
  const finger = await touch(hat);
  await finger.moveBy(0, 80);
  await finger.lift();
  await wait(0.6);
}

export const win: Play = async (player) => {
  await player.tap(BEANIE);
  await player.walk('right', 700);
  await pullOff(player, BEANIE);
  await player.walk('right');
};

/** By day the hat only falls off, and the helmet's lamp finds no door. */
export const winAtTheThirdTry: Play = async (player) => {
  const { tap, walk, wait } = player;
  await tap(BEANIE);
  await pullOff(player, BEANIE);
  await tap('CC_nodeHang2');
  await walk('right', 2700);
  await pullOff(player, 'CC_nodeHang2');
  await walk('left', 100);
  await tap(BEANIE);
  await wait(0.3);
  await walk('right', 600);
  await pullOff(player, BEANIE);
  await walk('right');
};

/** All that he takes off lands in one place, and the hat that counts is never buried there. */
export const winFromTheHeap: Play = async (player) => {
  for (const hat of [BEANIE, 'CC_nodeHang2', 'CC_nodeHang3']) {
    await player.tap(hat);
    await player.wait(0.6);
  }
  await win(player);
};

export const loseOnTheWayHome: Play = ({ walk }) => walk('left');
