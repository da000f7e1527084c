import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const clock = (number: number) => `CC_nodeClock${number}`;
const HIGH_UP = { x: -40, y: 130 };

async function smash({ drag, until, sees }: LevelPlayer, ...numbers: number[]): Promise<void> {
  for (const number of numbers) {
    await drag(clock(number), HIGH_UP);
    await until(() => !sees(clock(number)), 'the clock breaks');
  }
}

async function jumpOnTheBed({ walk, leap, until, sees }: LevelPlayer): Promise<void> {
  await walk('right', 130);
  await leap('right', 0.75);
  await until(() => !sees('CC_nodeBedBody'), 'the quilt is flat');
}

export const win: Play = async (player) => {
  await smash(player, 1, 2, 3, 4);
  await player.drag(clock(5), 'CC_nodeBedBack');
  await jumpOnTheBed(player);
};

/** Woken once, he has to silence each clock before he can lift it. Two go under the quilt. */
export const winAfterTheAlarm: Play = async (player) => {
  const { walk, wait, tap, drag, sees } = player;
  await walk('right', () => sees('nodeVoice1'));
  await wait(1);
  for (const number of [1, 2, 3, 4, 5]) await tap(`clockSpite${number}`);
  await smash(player, 1, 2, 3);
  for (const number of [4, 5]) await drag(clock(number), 'CC_nodeBedBack');
  await jumpOnTheBed(player);
};

/** The fifth leaps about, and is caught at the top of a leap. */
export const winWithTheLeapingClock: Play = async (player) => {
  const { drag, wait, until, find } = player;
  await smash(player, 1, 2, 3, 4);
  await drag(clock(5), HIGH_UP);
  await wait(3);
  await until(() => find(clock(5)).y > 150, 'it leaps');
  await until(() => find(clock(5)).y < 120, 'it comes down');
  await drag(clock(5), 'CC_nodeBedBack');
  await jumpOnTheBed(player);
};
