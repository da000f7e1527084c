import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function scrub({ touch, wait }: LevelPlayer): Promise<void> {
  const finger = await touch('CC_nodeMonster');
  await finger.moveTo('CC_nodeRoleHei');
  await finger.rub(7);
  await finger.lift();
  await wait(1.6);
}

async function sendDoubles({ tap, wait }: LevelPlayer, count: number): Promise<void> {
  for (let i = 0; i < count; i++) {
    await tap('CC_nodeMenBegin');
    await wait(2);
  }
}

export const win: Play = async (player) => {
  await scrub(player);
  await sendDoubles(player, 4);
  await player.until(() => !player.sees('CC_nodeMonster'), 'the monster has flown');
  await player.walk('right');
};

/** Pulled up as in the main line he snaps back, and no key moves the black one. Held up, he lets the clean one pass. */
export const winUnderTheMonster: Play = async (player) => {
  const { drag, touch, hold, letGo, wait, until, walk, find, hero } = player;
  const [start, rest] = [hero.x, find('CC_nodeMonster').y];
  await drag('CC_nodeMonster', { x: 150, y: 200 });
  await hold('right');
  await wait(1);
  await letGo('right');
  const isAsBefore = () => hero.x === start && Math.abs(find('CC_nodeMonster').y - rest) < 1;
  await until(isAsBefore, 'nothing is gained', 1);
  await scrub(player);
  const finger = await touch('CC_nodeMonster');
  await finger.moveTo({ x: 150, y: 180 });
  await walk('right');
};

export const strandWithoutTheMop: Play = async (player) => {
  await sendDoubles(player, 4);
  await player.wait(2);
};

export const loseOneTooMany: Play = (player) => sendDoubles(player, 5);

export const loseCleanAndKicked: Play = async (player) => {
  await scrub(player);
  await sendDoubles(player, 5);
};
