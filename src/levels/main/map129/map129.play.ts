import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Fills him up, shakes him, carries him to a place and shakes him there until it all comes up. */
async function spitFrom({ tap, wait, touch, hero }: LevelPlayer, x: number): Promise<void> {
  await tap({ x: 35, y: -50 });
  await wait(2);
  const finger = await touch(hero);
  await finger.rub(2);
  await finger.moveTo({ x, y: 90 });
  await finger.rub(3);
  await wait(0.5);
  await finger.lift();
  await wait(2);
}

export const win: Play = async (player) => {
  await player.walk('right', -50);
  await spitFrom(player, 340);
  await player.walk('right');
};

export const winAfterAMiss: Play = async (player) => {
  await player.walk('right', -50);
  await spitFrom(player, -200);
  await player.walk('right', -50);
  await spitFrom(player, 400);
  await player.walk('right');
};

/** Two tools are tried, the door stays shut, and the second one goes back to its place. */
export const winAfterTheDecoys: Play = async (player) => {
  const { walk, act, wait, isOver } = player;
  for (const tool of ['CC_nodeProp1', 'CC_nodeProp2']) {
    await walk('right', tool);
    await act('CC_buttonHuDong');
    await wait(0.4);
  }
  await walk('right', -50);
  await act('CC_buttonZhuangShui');
  await wait(1.3);
  await walk('right', 120);
  await act('CC_buttonMieHuo');
  await wait(1.3);
  await walk('right', 460);
  if (isOver()) throw new Error('A tool has put the fire out.');
  await walk('left', -200);
  await act('CC_buttonHuDong');
  await wait(0.4);
  await win(player);
};
