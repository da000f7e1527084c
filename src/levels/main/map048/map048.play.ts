/*
 * Tests that the hero must warm himself at a burning fire to thaw the door. Most plays rub the
 * stick first, then roast stops him at the fire for some seconds, and cross or a plain walk takes
 * him on. A stay of 3.4 seconds is enough, while 1.6 twice with a break isn't.
 */
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/**
 * Doesn't light anything itself. Without a rub before it, he just stands there for that time,
 * which is what loseWithoutFire relies on.
 */
async function roast({ walk, wait }: LevelPlayer, seconds: number): Promise<void> {
  await walk('right', -305);
  await wait(seconds);
}

async function cross({ walk, until, sees }: LevelPlayer): Promise<void> {
  // He stops at 0 and goes on once the door can be seen. winInOneRun does without this stop.
  await walk('right', 0);
  await until(() => sees('CC_nodeDoorEnd'), 'the door has thawed');
  await walk('right', 'CC_nodeDoorEnd');
}

export const win: Play = async (player) => {
  await player.rub('CC_nodeFireFriction');
  await roast(player, 3.4);
  await cross(player);
};

/** One crate is smashed and one burnt, and neither helps. */
export const winAfterTheCrates: Play = async (player) => {
  const { rub, drag, until, sees } = player;
  await rub('CC_nodeFireFriction');
  // Waiting for the seed makes sure that this crate has broken before the next one is taken to the
  // fire.
  await drag('CC_nodeBox2', { x: -190, y: 120 });
  await until(() => sees('CC_nodeSeed'), 'the seed is out');
  await drag('CC_nodeBox1', { x: -285, y: -50 });
  await until(() => !sees('CC_nodeBox1'), 'the crate has burnt');
  await roast(player, 3.4);
  await cross(player);
};

export const loseWithoutFire: Play = async (player) => {
  // The same 3.4 seconds as in the win, so the missing fire is the one thing that makes the
  // difference.
  await roast(player, 3.4);
  await player.walk('right');
};

/** Crates are no bridge. */
export const loseOnTheCrates: Play = async ({ drag, walk }) => {
  await drag('CC_nodeBox2', { x: 60, y: -70 });
  await drag('CC_nodeBox1', { x: -40, y: -70 });
  await walk('right');
};

/** Out of the fire he cools at once. */
export const loseHalfDone: Play = async (player) => {
  await player.rub('CC_nodeFireFriction');
  await roast(player, 1.6);
  // The step back to -400 takes him out of the heat, so the second stay starts from nothing
  // instead of adding to the first.
  await player.walk('left', -400);
  await roast(player, 1.6);
  await player.walk('right');
};

/** He runs on while the door still thaws. */
export const winInOneRun: Play = async (player) => {
  await player.rub('CC_nodeFireFriction');
  await roast(player, 3.4);
  await player.walk('right');
};
