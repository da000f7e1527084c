import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';
import { Feeder } from './Feeder';

export const terms: Terms = { chance: 'The floors differ in height.' };

const feederOf = ({ find }: LevelPlayer) => find('CC_nodePlatform').getComponent(Feeder)!;

const floorComes = (player: LevelPlayer, within: number) => {
  const feeder = feederOf(player);
  const isNear = () => feeder.currProp && feeder.node.x - player.hero.x < within;
  return player.until(isNear, 'a floor comes');
};

async function climb(player: LevelPlayer, floors: number): Promise<void> {
  for (let i = 0; i < floors; i++) {
    await floorComes(player, 195);
    await player.jump();
    await player.landed();
  }
}

const enter = ({ walk }: LevelPlayer) => walk('right', -98);

/** From the fifth floor: that is an extinguisher, and the sixth one burns. */
async function fetchKey(player: LevelPlayer): Promise<void> {
  await floorComes(player, 400);
  await player.tap('extinguisher');
  await climb(player, 3);
  await player.wait(0.4);
}

async function open(player: LevelPlayer, lock: string, meanwhile = async () => {}): Promise<void> {
  await player.drag('CC_nodeKey', lock);
  await meanwhile();
  await player.until(() => !player.sees('CC_nodeKey'), 'the lock is off');
}

async function unlock(
  player: LevelPlayer,
  lock: string,
  meanwhile?: () => Promise<void>,
): Promise<void> {
  await enter(player);
  await climb(player, 5);
  await fetchKey(player);
  await open(player, lock, meanwhile);
}

async function board(player: LevelPlayer): Promise<void> {
  await floorComes(player, 260);
  await player.jump();
  await player.walk('right', () => player.level.controls.isLocked('right'));
  await player.wait(10);
}

export const win: Play = async (player) => {
  await unlock(player, 'CC_nodeRight');
  await board(player);
};

/** Who leaps too short lands on what the platform is bringing, and is aboard all the same. */
export const winOntoItsFloor: Play = async (player) => {
  await unlock(player, 'CC_nodeRight');
  await floorComes(player, 240);
  await player.jump();
  await player.walk('right', 120);
  await player.until(() => player.level.controls.isLocked('right'), 'he is aboard', 2);
  await player.wait(10);
};

/** Who rests on the locked arrow doesn't run off the tower as soon as the lock is off. */
export const winHoldingTheArrow: Play = async (player) => {
  const { hero, hold, letGo, wait, control, touch } = player;
  let lift = async () => {};
  await unlock(player, 'CC_nodeRight', async () => {
    if (control === 'keys') await hold('right');
    else ({ lift } = await touch('CC_nodeRight'));
  });
  const { x } = hero;
  await wait(0.3);
  if (hero.x !== x) throw new Error('He has walked on by himself.');
  await letGo('right');
  await lift();
  await board(player);
};

/** The platform waits for the dialog, also for one that opens while he still walks onto the stage. */
export const loseAfterAPause: Play = async (player) => {
  await enter(player);
  await player.tap('CC_buttonStop');
  await player.wait(8);
  if (feederOf(player).currProp) throw new Error('The show has gone on behind the dialog.');
  await player.tap('CC_buttonClose');
  await floorComes(player, 195);
};

export const loseRunOver: Play = enter;

/** Even with the arrow free, the platform has to be near. */
export const loseLeapingTooSoon: Play = async (player) => {
  await unlock(player, 'CC_nodeRight');
  await player.wait(0.6);
  await player.leap('right', 1.5);
};

export const loseOnTheDynamite: Play = async (player) => {
  await enter(player);
  await climb(player, 6);
};

/** The left pad leads only off the tower, and the owner of the key says what that means. */
export const strandAtTheWrongLock: Play = (player) => unlock(player, 'CC_nodeLeft');
