import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function stepUp({ jump, until, level, walk }: LevelPlayer): Promise<void> {
  await jump();
  await until(() => !level.controls.isLocked('right'), 'the hats have landed');
  await walk('right', -280);
}

/** Who dawdles is caught by the second hat, and lifts it once more. */
async function comeOut({ until, hero, level, walk, wait, tap }: LevelPlayer): Promise<void> {
  await until(() => hero.x > 200 && hero.scale === 1, 'he is out of the other hat', 3);
  await walk('right', () => level.controls.isLocked('right'));
  if (hero.x > 350) return;
  await wait(0.3);
  await tap('CC_nodeHatUp');
  await walk('right');
}

export const win: Play = async (player) => {
  const { tap, wait, walk, jump } = player;
  await stepUp(player);
  await tap('CC_nodeHatDown');
  await wait(0.2);
  await tap('CC_nodeHatUp');
  await walk('right', -225);
  await jump();
  await comeOut(player);
};

/** With one hat up he only bumps his head, and is caught when it comes down. */
export const winOutOfTheTrap: Play = async (player) => {
  const { tap, wait, walk, jump, until, level } = player;
  await stepUp(player);
  await tap('CC_nodeHatDown');
  await walk('right', -200);
  await jump();
  await until(() => level.controls.isLocked('right'), 'he is caught', 3);
  await wait(1);
  await tap('CC_nodeHatDown');
  await wait(0.2);
  await tap('CC_nodeHatUp');
  await jump();
  await comeOut(player);
};

export const winAfterSquashingAHat: Play = async (player) => {
  const { jump, leap, wait, tap, find, startOver } = player;
  await stepUp(player);
  await jump();
  await wait(0.2);
  await player.walk('right', -200);
  await wait(1);
  await tap({ x: -190, y: -100 });
  await leap('right');
  if (find('CC_nodeHatDown').y > -119) throw new Error('A squashed hat has been lifted.');
  await startOver();
  await win(player);
};
