import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** He stands before the blue door. */
async function standOnOne({ tap, wait, until, find, jump }: LevelPlayer) {
  await tap({ x: 30, y: -10 });
  await wait(0.7);
  const isOut = () => find('CC_nodeRoleParent').children.at(-1)?.scale === 1;
  await until(isOut, 'a double stands before the door', 0.2);
  await jump();
  await wait(3.4);
}

export const win: Play = async (player) => {
  const { walk, jump } = player;
  await walk('right', -35);
  await standOnOne(player);
  await standOnOne(player);
  await walk('right', 190);
  await jump();
};

export const winAfterButtingInVain: Play = async (player) => {
  const { walk, jump, landed, wait, until, find } = player;
  for (let doubles = 0; doubles < 2; doubles++) {
    await walk('right', 205);
    await jump();
    await landed();
    await wait(0.3);
    await walk('left', 20);
    await standOnOne(player);
  }
  await until(() => find('CC_nodeRoleParent').children.length === 0, 'both are under him');
  await walk('right', 205);
  await jump();
};
