import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function rest({ tap, wait, until, sees }: LevelPlayer) {
  await tap('CC_buttonStop');
  await until(() => sees('CC_buttonClose'), 'the pause');
  await wait(0.6);
  await tap('CC_buttonClose');
  await wait(0.6);
}

async function cross(player: LevelPlayer) {
  const { walk, leap, landed, hero } = player;
  while (hero.x < 140) {
    await leap('right', hero.y < 0 ? 0.6 : 0.9);
    await rest(player);
  }
  await leap('right', 0.9);
  await landed();
  await walk(hero.x < 435 ? 'right' : 'left');
}

export const win: Play = async (player) => {
  await player.walk('right', -285);
  await cross(player);
};

export const winAfterALatePause: Play = async (player) => {
  const { walk, leap, jump, wait, until, hero, scene } = player;
  await walk('right', -285);
  await leap('right', 0.9);
  await until(() => hero.y < -330, 'he is gone');
  await rest(player);
  await until(() => hero.y > scene.nodeCamera.y - 288, 'the camera has found him', 0);
  while (hero.y < -50) {
    await jump();
    await wait(0.5);
    await rest(player);
  }
  await cross(player);
};

/** What wins in the main line: the forebear is there, and goes down with him. */
export const loseOnAForebear: Play = async ({ walk, leap, restart, until, find, hero }) => {
  await walk('right', -285);
  await leap('right', 1);
  await restart();
  const forebear = find('CC_node1');
  const { y } = forebear;
  await walk('right', -265);
  await leap('right', 1);
  await until(() => forebear.y < y - 20 && hero.y < -120, 'both fall', 2);
  await leap('right', 3);
};

/** Of three forebears on the bank he walks into the oldest and the newest: it is the middle one who stays. */
export const winAfterThreeRestarts: Play = async (player) => {
  const { walk, restart, until, wait, find } = player;
  await walk('left', -440);
  await restart();
  await player.jump();
  await wait(0.4);
  await restart();
  await walk('right', -290);
  await restart();
  const { y } = find('CC_node2');
  await walk('left', -400);
  await walk('right', -330);
  await restart();
  await until(() => find('CC_node1').y === y && find('CC_node3').y === 1000, 'two are left', 0);
  await win(player);
};
