import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function shakeAndKindle({ rub, wait }: LevelPlayer): Promise<void> {
  await rub('CC_nodeShuJing', 7);
  await wait(1);
  await rub('CC_nodeGouHuo');
  await wait(0.4);
}

export const win: Play = async (player) => {
  const { drag, wait, walk, act, find, hero } = player;
  await shakeAndKindle(player);
  await drag('CC_nodeGouHuo', { x: -235, y: 110 }, { x: 260, y: 110 }, { x: 260, y: -60 });
  await wait(2.5);
  const { x } = find('CC_nodeZongYe');
  await walk(hero.x < x ? 'right' : 'left', x);
  await act();
  await wait(0.4);
  await walk('right');
};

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
