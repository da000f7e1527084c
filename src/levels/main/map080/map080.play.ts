import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  leavesTheScreen: 'No wall keeps him in the race: he is lost a little beyond either end.',
};

/** Sets the rival off, and waits until he has come by and sits on a unicycle. */
async function letHimPass({ jump, wait }: LevelPlayer) {
  await jump();
  await wait(2.5);
}

async function race(player: LevelPlayer) {
  const { walk, wait, leap, find, hero } = player;
  await letHimPass(player);
  await walk('right', () => player.sees('wheelBed'));
  await wait(1.5);
  await walk('right', find('CC_nodeKey').x - 30);
  await wait(1.5);
  const cloud = find('CC_nodeCloud').x;
  await walk(hero.x < cloud - 170 ? 'right' : 'left', cloud - 170);
  await leap('right', 0.85);
  await wait(1);
}

export const win: Play = async (player) => {
  await player.drag('CC_nodeBike2', { x: 80, y: -80 });
  await race(player);
};

/** Both are pushed to the start of the strip, the patched one last. */
export const winAfterStackingThem: Play = async (player) => {
  const { drag, wait, find } = player;
  await drag('CC_nodeBike1', { x: 20, y: -80 });
  await drag('CC_nodeBike2', { x: 20, y: -80 });
  await wait(0.3);
  if (find('CC_nodeBike1').x - find('CC_nodeBike2').x < 60) throw new Error('One hides the other.');
  await race(player);
};

/** The rival has the sound one: the hero's tyre bursts, and the key stays ahead of him to the end of the world. */
export const loseOnThePatchedOne: Play = async (player) => {
  const { walk, sees, wait } = player;
  await letHimPass(player);
  await walk('right', () => sees('wheelBed'));
  await wait(1.2);
  await walk('right');
};
