import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function hangSignpost({ drag, wait }: LevelPlayer): Promise<void> {
  await drag('CC_nodeGuideBoard', 'CC_nodeLv');
  await wait(0.4);
}

export const win: Play = async (player) => {
  const { drag, placeOf, walk, act } = player;
  await hangSignpost(player);
  await drag('CC_nodeLv', { x: placeOf('CC_nodeLv').x, y: -80 });
  await walk('right', 200);
  await act();
  await walk('left');
};

/** The signpost hangs too high: he is run over, finds the stall empty, and begins anew. */
export const winAfterTheTheft: Play = async (player) => {
  const { walk, wait, level, until, sees, startOver } = player;
  await hangSignpost(player);
  await walk('right', () => level.controls.isLocked('right'));
  await until(() => !level.controls.isLocked('right'), 'he gets up');
  await walk('right', () => sees('speech'));
  await wait(0.5);
  await startOver();
  await win(player);
};

/** A tap is the signpost's one try. */
export const strandWithoutSignpost: Play = async ({ tap }) => {
  await tap('CC_nodeGuideBoard');
};

/** Put on too late, the costume tempts nobody. */
export const strandInCostume: Play = async ({ walk, level, tap, find, until }) => {
  await walk('right', () => level.controls.isLocked('right'));
  await until(
    () => find('CC_nodeShopZZ').parent === find('CC_nodeMonster'),
    'the dumpling is stolen',
  );
  await until(() => !level.controls.isLocked('right'), 'he gets up');
  await tap('CC_nodeHangZZ');
};

/** She isn't fooled by the costume, but the monster is. */
export const loseAsADumpling: Play = async ({ tap, walk, until, level }) => {
  await tap('CC_nodeHangZZ');
  await walk('left', () => level.controls.isLocked('left'));
  await until(() => !level.controls.isLocked('left'), 'the beating is over');
  await walk('right');
};
