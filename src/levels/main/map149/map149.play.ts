import { GROUND_Y } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** A roadblock makes the dog jump. */
async function makeItJump({ drag, wait, walk, until, find, hero }: LevelPlayer): Promise<void> {
  await drag('CC_nodeLuZhang', 'CC_nodeXJ1');
  await wait(1);
  await walk('right', () => hero.x > -235);
  await until(() => find('CC_nodeDog').y > GROUND_Y + 20, 'the dog is in the air');
}

export const win: Play = async (player) => {
  const { tap, drag, wait, until, sees, walk } = player;
  await makeItJump(player);
  await tap('CC_nodeStop');
  await wait(0.4);
  await drag('CC_nodeChi', 'CC_nodeXJ2');
  await wait(0.6);
  await tap('CC_buttonClose');
  await until(() => sees('caught'), 'the dog is caught');
  await walk('right');
};

export const loseUnprepared: Play = ({ walk }) => walk('right');

export const loseWithoutThePause: Play = async (player) => {
  await makeItJump(player);
  await player.drag('CC_nodeChi', 'CC_nodeXJ2');
};

/** It jumps over both and fetches the third. */
export const loseWithDynamite: Play = async ({ drag, wait, walk }) => {
  await drag('CC_nodeLuZhang', 'CC_nodeXJ1');
  await drag('CC_nodeChi', 'CC_nodeXJ2');
  await drag('CC_nodeTNT', 'CC_nodeXJ3');
  await wait(1);
  await walk('right');
};
