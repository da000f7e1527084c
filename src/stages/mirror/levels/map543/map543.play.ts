import { lineOf } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

const BALLOON = 'CC_nodeQiQiu';

export const terms: Terms = { leavesTheScreen: 'The balloon carries him off.' };

async function freeBalloon({ drag, until, sees }: LevelPlayer, x: number): Promise<void> {
  await drag('crate3', { x: 120, y: 90 });
  await until(() => !sees('crate3') && !sees(BALLOON), 'the first crate holds junk');
  await drag('crate1', { x, y: 90 });
  await until(() => sees(BALLOON), 'the balloon is out');
}

export const win: Play = async (player) => {
  const { until, find, tap, walk } = player;
  await freeBalloon(player, -150);
  await until(() => find(BALLOON).y > 70, 'the balloon is near the sun');
  await tap(BALLOON);
  await walk('right');
};

/** Missed, the balloon comes out of the last crate once more. */
export const winWithTheLastCrate: Play = async (player) => {
  const { until, find, tap, walk, drag } = player;
  await freeBalloon(player, -180);
  await until(() => find(BALLOON).y > 400, 'it has flown past the sun', 6);
  await drag('crate2', { x: -150, y: 110 });
  await until(() => find(BALLOON).y < 0, 'it is back');
  await until(() => find(BALLOON).y > 70, 'it is near the sun');
  await tap(BALLOON);
  await walk('right');
};

/** What helped in the main line. */
export const loseCoveringTheEye: Play = async ({ touch, walk }) => {
  await touch('CC_nodeMonsterEye');
  await walk('right');
};

export const loseOnTheBalloon: Play = async (player) => {
  await freeBalloon(player, player.hero.x);
};

/** He comes down again, the sun hasn't minded, and no second balloon comes. */
export const losePoppingTooFar: Play = async (player) => {
  const { until, find, tap, walk, drag, wait, hero } = player;
  await freeBalloon(player, hero.x);
  await until(() => hero.y > -110, 'he is lifted');
  await tap(BALLOON, 0.03);
  await wait(1);
  await until(
    () => lineOf(find('CC_nodeSun')) === '吓我一跳！\n还好离得远',
    'the sun tells why that was in vain',
    0.1,
  );
  await wait(1);
  await drag('crate2', { x: hero.x, y: 110 });
  await wait(2);
  await until(() => hero.y < -110 && !find(BALLOON).active, 'he stays on the ground', 1);
  await walk('right');
};
