import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function burstAll({ tap, wait }: LevelPlayer) {
  await wait(1);
  for (const n of [1, 2, 3]) await tap(`CC_nodeBallon${n}`);
}

async function floatDown({ walk, tap, until, hero }: LevelPlayer) {
  await walk('right', -10);
  await tap(hero);
  await until(() => hero.y < -885, 'he has landed');
}

async function followTheDoor(player: LevelPlayer) {
  const { find, until, wait } = player;
  await burstAll(player);
  await floatDown(player);
  await until(() => find('CC_nodeDoorEnd').y < -885, 'the door stands');
  await wait(0.3);
}

export const win: Play = async (player) => {
  await followTheDoor(player);
  await player.walk('right');
};

/** Down there a new balloon doesn't carry it off. */
export const winAfterTappingTheDoor: Play = async (player) => {
  await followTheDoor(player);
  await player.tap('CC_nodeDoorEnd');
  await player.wait(1.5);
  await player.walk('right');
};

/** Its balloons keep the door up there. */
export const strandAheadOfTheDoor: Play = async (player) => {
  await player.wait(1);
  await player.tap('CC_nodeDoorEnd');
  await floatDown(player);
};

/** All that it took the first time. */
export const loseByBurstingAndWalking: Play = async (player) => {
  await burstAll(player);
  await player.walk('right');
};

/** It falls right past him. */
export const loseBesideTheFallingDoor: Play = async ({ walk, tap, until, hold, hero }) => {
  await walk('right', -95);
  for (const n of [1, 3]) await tap(`CC_nodeBallon${n}`);
  await hold('right');
  await until(() => hero.y < -140, 'he falls');
  await tap('CC_nodeBallon2');
};

/** No leap gets there. */
export const loseLeapingForTheDoor: Play = async ({ walk, leap }) => {
  await walk('right', -95);
  await leap('right', 3);
};

/** The door sinks a little and sways, but what is left of its balloons keeps it out of reach. */
const leapAfterBursting =
  (...balloons: number[]): Play =>
  async ({ walk, tap, wait, leap }) => {
    await walk('right', -95);
    for (const n of balloons) await tap(`CC_nodeBallon${n}`);
    await wait(1.5);
    await leap('right', 3);
  };

export const loseWithTwoBalloonsLeft = leapAfterBursting(1);
export const loseWithOneBalloonLeft = leapAfterBursting(1, 3);
