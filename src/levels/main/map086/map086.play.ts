import { Label } from '@/engine';
import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

const bricksLeft = ({ find }: Player) =>
  Number(find('CC_labelCount').getComponent(Label)!.text.split('\n')[1]);

async function tilt({ drag, placeOf, wait }: Player) {
  const { x, y } = placeOf('CC_nodePlatformLeft');
  await drag('CC_nodePlatformLeft', { x, y: y - 100 });
  await wait(2.2);
}

export const win: Play = async (player) => {
  await tilt(player);
  await player.walk('right');
};

/** Five coworkers fill a stack and hardly make a dent. The brick on his own head has to be put down, too. */
export const winAfterHonestWork: Play = async (player) => {
  const { tap, wait, walk, until } = player;
  for (let i = 0; i < 6; i++) {
    await tap('CC_nodeDoorFalse');
    await wait(0.8);
  }
  await until(() => bricksLeft(player) < 9970, 'a stack is carried over', 40);
  await walk('right', 1100);
  await walk('left', 120);
  await tilt(player);
  await walk('right', 1100);
  await wait(1);
  if (player.isOver()) throw new Error('He went home with a brick on his head.');
  await walk('left', -120);
  await walk('right');
};
