/*
 * Plays the level through in helpers that two runs chain together: fetch the door, make the flower
 * bloom, climb the can, then launch it and walk to the door from the cloud. The helpers rely on
 * where the hero was left before, so their order matters.
 */
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** What wins in the main line: the door comes, and flies out of his hands. */
async function fetchDoor({ walk, jump, until, find }: LevelPlayer): Promise<void> {
  await walk('right', -75);
  await jump();
  await until(() => find('CC_nodeDoorEnd').active, 'the door');
}

async function garden({ walk, jump, landed, wait, until, find }: LevelPlayer): Promise<void> {
  await walk('right', 255);
  // Landing and a pause come before the next round, so that three separate jumps are made.
  for (let bump = 0; bump < 3; bump++) {
    await jump();
    await landed();
    await wait(0.3);
  }
  await until(() => find('CC_nodeBlossom').active, 'the flower blooms');
}

async function climbCan({ walk, jump, landed }: LevelPlayer): Promise<void> {
  await jump();
  await landed();
  await jump();
  await walk('right', 255);
  await landed();
}

/**
 * A press of 0.6 launches, where the 0.3 in the winning run doesn't. He has to pass 700 first, or
 * the check for less than 480 could hold before he has risen.
 */
async function flyToDoor({ walk, until, tap, hero }: LevelPlayer): Promise<void> {
  await tap('CC_node3', 0.6);
  await until(() => hero.y > 700, 'he flies');
  await walk('left', 60);
  await until(() => hero.y < 480, 'he stands on the cloud');
  await walk('left');
}

export const win: Play = async (player) => {
  const { walk, wait, until, tap, find } = player;
  await fetchDoor(player);
  await garden(player);
  await walk('left', 120);
  await climbCan(player);
  await tap('CC_node3', 0.3);
  await wait(0.6);
  await until(() => !find('CC_nodePQ').active, 'a short press launches nothing', 0);
  await flyToDoor(player);
};

/** The can flies without him. Whoever starts over begins with the bare bed. */
export const winAfterWastingTheCan: Play = async (player) => {
  await garden(player);
  await player.tap('CC_node3', 0.6);
  await player.startOver();
  await win(player);
};
