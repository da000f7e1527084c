import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

const MARK = 'CC_nodeGanTanHao';
const DOOR = 'CC_nodeDoorFalse';

export const terms: Terms = { narrow: 'The mark can be taken for 0.7 s.' };

async function raiseWarning({ jump, until, find }: LevelPlayer): Promise<void> {
  await jump();
  await until(() => find('CC_nodeWarning').scaleX === 1, 'the warning is up');
}

export const win: Play = async (player) => {
  const { drag, until, find, walk, wait, hero } = player;
  await raiseWarning(player);
  await drag(MARK, { x: hero.x, y: -60 }, { x: hero.x, y: -70 });
  await until(() => find('CC_nodeMonster').angle !== 0, 'the monster flies');
  await wait(0.3);
  await walk('right');
};

/** Who knows where the warning will be has his finger there before it is up. */
export const winReachingEarly: Play = async ({ until, find, touch, wait, walk }) => {
  await walk('right', -285);
  await until(() => find('CC_nodeWarning').scaleX > 0.5, 'the warning comes');
  const finger = await touch(MARK);
  await until(() => find('CC_nodeWarning').scaleX === 1, 'the warning is up');
  await finger.moveTo('CC_nodeRole');
  await finger.lift();
  await until(() => find('CC_nodeMonster').angle !== 0, 'the monster flies');
  await wait(0.3);
  await walk('right');
};

export const loseWithGloves: Play = async ({ drag, wait, walk }) => {
  await drag('CC_nodeLabel', 'CC_nodeRole');
  await wait(1.2);
  await walk('right');
};

export const loseDroppingTheMark: Play = async (player) => {
  await raiseWarning(player);
  await player.drag(MARK, { x: 0, y: 0 });
};

/** What helped in the main line. */
export const loseBehindTheOpenDoor: Play = async ({ jump, wait, tap, drag, until, find }) => {
  await jump();
  await wait(1.2);
  await drag(DOOR, { x: -60, y: -30 });
  await tap(DOOR);
  await until(() => find(DOOR).angle !== 0, 'he kicks it away');
};

export const loseHiding: Play = async ({ jump, wait, tap, walk, hero }) => {
  await jump();
  await wait(1.2);
  await tap(DOOR);
  await walk('left', () => hero.scaleX < 1);
};
