import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const ABOVE_THE_RIVER = { x: 190, y: 0 };

/** He takes them from the top, and drops each at a place of its own. */
async function smash(
  { findAll, drag, wait }: LevelPlayer,
  crates: number,
  places = [30, -70, -170],
): Promise<void> {
  for (const x of places.slice(0, crates)) {
    await drag(findAll('box').at(-1)!, { x, y: 160 });
    await wait(1.1);
  }
}

async function throwIn({ drag, placeOf }: LevelPlayer, thing: string): Promise<void> {
  await drag(thing, { x: placeOf(thing).x, y: 40 }, ABOVE_THE_RIVER);
}

async function swap(player: LevelPlayer, key: string, offer: string): Promise<void> {
  await throwIn(player, key);
  await player.until(() => player.sees(offer), 'the god holds out his keys');
  await player.wait(0.4);
  await player.tap(offer);
  await player.wait(0.7);
}

async function cross({ walk, leap, wait, until, sees }: LevelPlayer): Promise<void> {
  await leap('right');
  await walk('right', 85);
  await leap('right');
  await walk('right', 340);
  await until(() => sees('CC_nodeDoorEnd') || sees('CC_nodeKeyBroken'), 'the key has been tried');
  await wait(0.7);
}

export const win: Play = async (player) => {
  await smash(player, 3);
  await swap(player, 'CC_nodeKey', 'CC_nodeTouchGoldKey');
  await cross(player);
  await player.walk('right');
};

/** What came out of one crate is no cushion for the next. */
export const winBySmashingAllInOnePlace: Play = async (player) => {
  await smash(player, 3, [30, 30, 30]);
  await swap(player, 'CC_nodeKey', 'CC_nodeTouchGoldKey');
  await cross(player);
  await player.walk('right');
};

/** The god comes as often as he is called. */
export const winOnSecondThought: Play = async (player) => {
  await smash(player, 3);
  await swap(player, 'CC_nodeKey', 'CC_nodeTouchKey');
  await swap(player, 'CC_nodeKey', 'CC_nodeTouchGoldKey');
  await cross(player);
  await player.walk('right');
};

/** Whoever just walks off leaves the crates where they are. */
export const winAfterAStroll: Play = async (player) => {
  await player.walk('right', 40);
  await player.walk('left', -365);
  await win(player);
};

/** Crates sink, and the river gives them back. */
export const winAfterSinkingCrates: Play = async (player) => {
  const { findAll, drag, until, wait } = player;
  for (const crate of findAll('box').slice(-2).reverse()) {
    await drag(crate, { x: ABOVE_THE_RIVER.x, y: -70 });
    await until(() => !crate.active, 'it has sunk', 2);
    await wait(1.6);
    await drag(crate, { x: -20, y: -70 });
  }
  await win(player);
};

/** The silver key breaks in the lock, and the next attempt has all its crates again. */
export const winAfterTheBrokenKey: Play = async (player) => {
  await smash(player, 3);
  await swap(player, 'CC_nodeKey', 'CC_nodeTouchKey');
  await cross(player);
  await player.startOver();
  await win(player);
};

export const loseByLittering: Play = async (player) => {
  await smash(player, 1);
  await throwIn(player, 'CC_nodeBody1');
};

export const loseWithTheBrokenKey: Play = async (player) => {
  await smash(player, 3);
  await swap(player, 'CC_nodeKey', 'CC_nodeTouchKey');
  await cross(player);
  await throwIn(player, 'CC_nodeKeyBroken');
};

export const loseInTheRiver: Play = async (player) => {
  await smash(player, 3);
  await player.leap('right');
  await player.walk('right');
};
