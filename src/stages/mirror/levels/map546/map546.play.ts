import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Tapped or pulled, the crate gives a brick each time. */
async function loadLabel({ tap, wait, drag, until, sees }: LevelPlayer): Promise<void> {
  for (let tries = 0; tries < 8 && sees('CC_nodeLv'); tries++) {
    if (tries % 2) await drag('CC_nodeBox', 'CC_nodeLv');
    else await tap('CC_nodeBox');
    await until(() => sees('brick'), 'a brick jumps out', 0.1);
    await wait(1.1);
    if (sees('brick')) await drag('brick', 'CC_nodeLv');
    await wait(0.4);
  }
}

/** Down the shaft, onto the label, and from the spring to the far bank. */
export const win: Play = async (player) => {
  const { walk, wait, until, hero, level } = player;
  await loadLabel(player);
  await wait(1);
  await walk('left', () => hero.y < -130);
  await until(() => hero.y < -740, 'he stands on the label');
  await walk('right', () => level.controls.isHeld);
  await until(() => !level.controls.isHeld, 'he has landed');
  await walk('right');
};

/** However he steers, he doesn't get past the spikes. */
export const loseInTheShaft: Play = async ({ walk, until, hero }) => {
  await walk('left', () => hero.y < -130);
  await until(() => hero.y < -620, 'the camera has followed');
  await walk('right');
};

export const loseInTheChasm: Play = async ({ walk, until, hero }) => {
  await walk('right', () => hero.y < -130);
  await walk('left', () => hero.y < -560);
  await until(() => hero.y < -620, 'the camera has followed');
  await walk('left');
};

/** What helped in the main line: the lift still goes up, but no road is there. */
export const loseFromTheLift: Play = async ({ drag, walk, leap, landed, hero }) => {
  await drag('CC_nodeLv', { x: -432, y: -130 });
  await leap('left', 0.5);
  await landed();
  await drag('CC_nodeLv', { x: -432, y: 200 });
  await walk('right', hero.x + 40);
  await leap('right', 3);
};
