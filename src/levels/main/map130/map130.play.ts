import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function shakeAndKindle({ rub, wait }: LevelPlayer): Promise<void> {
  await rub('CC_nodeShuJing', 7);
  await wait(1);
  await rub('CC_nodeGouHuo');
  await wait(0.4);
}

/** The fire goes there through the air, and warms the dumpling out of his leaf. */
async function warmUp(player: LevelPlayer, ...way: { x: number; y: number }[]): Promise<void> {
  const { drag, wait, walk, act, find, hero } = player;
  await shakeAndKindle(player);
  await drag('CC_nodeGouHuo', { x: -235, y: 110 }, ...way);
  await wait(2.5);
  const { x } = find('CC_nodeZongYe');
  await walk(hero.x < x ? 'right' : 'left', x);
  await act();
  await wait(0.4);
  await walk('right');
}

export const win: Play = (player) => warmUp(player, { x: 260, y: 110 }, { x: 260, y: -60 });

/** Let go above him, the fire comes down beside him. */
export const winFromAbove: Play = (player) => warmUp(player, { x: 175, y: 110 });

/** The door shuts in his face, and the fire, dragged through the tree, burns the leaf. Only a new attempt helps. */
export const winAtTheSecondTry: Play = async (player) => {
  const { walk, drag, until, sees, startOver, wait } = player;
  await walk('right', 420);
  await shakeAndKindle(player);
  await drag('CC_nodeGouHuo', { x: 260, y: -70 });
  await until(() => sees('CC_nodeKill') && !sees('CC_nodeZongYe'), 'all is burnt');
  await wait(1.5);
  await startOver();
  await win(player);
};
