import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'The genie draws what he offers.' };

async function callGenie({ rub, until, sees, wait }: LevelPlayer): Promise<void> {
  await rub('CC_nodeHuFriction');
  await until(() => sees('CC_nodeRefresh'), 'the genie makes his offer');
  await wait(0.7);
}

export const win: Play = async (player) => {
  const { drag, tap, wait, sees, findAll, walk, until } = player;
  await callGenie(player);
  await drag('CC_nodeRefresh', 'CC_nodeHuBad');
  await wait(2);
  await callGenie(player);
  for (let tries = 0; tries < 30 && !sees('CC_nodeKey'); tries++) {
    await tap('CC_nodeRefresh');
    await wait(0.7);
  }
  await tap(findAll('CC_nodeKey')[0]);
  await wait(2);
  await walk('right', 250);
  await until(() => sees('CC_nodeDoorEnd'), 'the key has opened the door');
  await walk('right');
};

/** The bad genie's gift breaks and he goes, but he can be called again. */
export const winAfterJunk: Play = async (player) => {
  const { tap, find, until, sees } = player;
  await callGenie(player);
  await tap(find('nodePos2').children[0]);
  await until(() => sees('bad') && !sees('CC_nodeHuBadSpine'), 'it is broken and he is gone');
  await win(player);
};
